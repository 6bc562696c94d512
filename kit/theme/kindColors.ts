/*
 * Maps a content or attachment key to its colour in light or dark mode, and to a faint wash of
 * that colour. The two tables are merged into one lookup; `kindColor` reads it, and `kindTint`
 * passes the result on to `rgba`. An unknown key gives undefined as a colour but 'transparent' as
 * a tint, so a tint can be used as a background without a check.
 */
import { rgba } from './colour';

type Shades = { light: string; dark: string };

/** One colour for each kind of post, the same on every card, tag and tile. */
export const KIND_COLORS = {
  post: { light: '#2563EB', dark: '#8FAAFF' },
  poll: { light: '#0D8A7C', dark: '#2DD4BF' },
  reel: { light: '#DB2777', dark: '#F472B6' },
  course: { light: '#7C3AED', dark: '#A78BFA' },
  program: { light: '#4F46E5', dark: '#818CF8' },
  checkin: { light: '#15803D', dark: '#4ADE80' },
  live: { light: '#DC2626', dark: '#F87171' },
  challenge: { light: '#EA580C', dark: '#FB923C' },
  giveaway: { light: '#B45309', dark: '#FBBF24' },
  event: { light: '#0891B2', dark: '#22D3EE' },
  product: { light: '#059669', dark: '#34D399' },
  call: { light: '#0284C7', dark: '#38BDF8' },
  mto: { light: '#E11D48', dark: '#FB7185' },
  batch: { light: '#475569', dark: '#94A3B8' },
} as const satisfies Record<string, Shades>;

/** The tiles of the composer's tray. */
export const ATTACH_COLORS = {
  photos: { light: '#2563EB', dark: '#8FAAFF' },
  camera: { light: '#475569', dark: '#94A3B8' },
  video: { light: '#DB2777', dark: '#F472B6' },
  voice: { light: '#7C3AED', dark: '#A78BFA' },
  file: { light: '#B45309', dark: '#FBBF24' },
  hub: { light: '#059669', dark: '#34D399' },
  golive: { light: '#DC2626', dark: '#F87171' },
  recipe: { light: '#EA580C', dark: '#FB923C' },
  look: { light: '#E11D48', dark: '#FB7185' },
  horoscope: { light: '#4F46E5', dark: '#818CF8' },
  topic: { light: '#0891B2', dark: '#22D3EE' },
  schedule: { light: '#0284C7', dark: '#38BDF8' },
} as const satisfies Record<string, Shades>;

export type KindKey = keyof typeof KIND_COLORS;
export type AttachKey = keyof typeof ATTACH_COLORS;
export const KIND_TINT_ALPHA = 0.14;

/**
 * The later spread wins: a key added to both tables would take its attach colour. The two share
 * none now.
 */
const shades: Record<string, Shades> = { ...KIND_COLORS, ...ATTACH_COLORS };

/**
 * A key known at compile time is promised a string; any other string falls to the next overload,
 * whose caller must handle undefined.
 */
export function kindColor(key: KindKey | AttachKey, mode?: 'light' | 'dark'): string;
export function kindColor(key: string, mode?: 'light' | 'dark'): string | undefined;
export function kindColor(key: string, mode: 'light' | 'dark' = 'light') {
  // Inherited names such as 'toString' count as unknown instead of being looked up on the
  // prototype.
  return Object.hasOwn(shades, key) ? shades[key]?.[mode] : undefined;
}

export function kindTint(key: string, mode: 'light' | 'dark' = 'light') {
  const color = kindColor(key, mode);
  // 'live' in light mode, for example, becomes `rgba('#DC2626', 0.14)`.
  return color ? rgba(color, KIND_TINT_ALPHA) : 'transparent';
}
