import type { TextStyle } from 'react-native';

import { fs, lh } from '../theme/typeSizes';
import type { Palette } from '../theme/palette';
import { typeStyle } from './typeScale';

type InkField = 'ink' | 'ink2' | 'ink3' | 'meta' | 'accentInk';

interface VariantLook {
  style: TextStyle;
  /** The palette field of the tone "muted"; `ink2` when left out. */
  muted?: InkField;
  /** Takes the place of the tone "ink". */
  ink?: InkField;
}

const sized = (role: Parameters<typeof typeStyle>[0], size: keyof typeof fs) => ({
  ...typeStyle(role),
  fontSize: fs[size],
  lineHeight: lh[size],
});

export const textVariants = {
  body: { style: typeStyle('body') },
  caption: { style: sized('meta', 'meta'), muted: 'meta' },
  note: { style: typeStyle('note'), muted: 'meta' },
  subheading: { style: typeStyle('heading') },
  m: { style: typeStyle('meta'), muted: 'meta', ink: 'meta' },
  overline: { style: typeStyle('kick'), muted: 'meta' },
  label: { style: typeStyle('label'), muted: 'meta' },
  h: { style: typeStyle('name') },
  heading: { style: sized('title', 'titleLg') },
  title: { style: { ...typeStyle('title'), fontSize: fs.screen, lineHeight: lh.screen } },
  t17: { style: typeStyle('heading') },
  t20: { style: sized('title', 'titleLg') },
  rowTitle: { style: typeStyle('rowTitle') },
  rowSub: { style: typeStyle('rowSub'), muted: 'meta' },
  purpose: { style: typeStyle('sheetSub'), muted: 'meta', ink: 'meta' },
} as const satisfies Record<string, VariantLook>;

export type TextVariant = keyof typeof textVariants;
export type TextTone =
  | 'ink'
  | 'muted'
  | 'meta'
  | 'ink3'
  | 'danger'
  | 'success'
  | 'warning'
  | 'inverse'
  | 'primary';

export function textColour(c: Palette, tone: TextTone, variant: TextVariant) {
  const look: VariantLook = textVariants[variant];
  if (tone === 'ink') return c[look.ink ?? 'ink'];
  if (tone === 'muted') return c[look.muted ?? 'ink2'];
  return tone === 'inverse' ? c.primaryInk : c[tone];
}
