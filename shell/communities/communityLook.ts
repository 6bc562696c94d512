import { hues, isHueKey } from '@/kit/theme/hues';
import type { TileTone } from '@/kit/theme/tileTones';
import { publicAssetUrl } from '@/media/publicAssetUrl';

export const logoOf = ({ avatarKey }: { avatarKey?: string | null }) => publicAssetUrl(avatarKey);
export const coverOf = ({ coverKey }: { coverKey?: string | null }) => publicAssetUrl(coverKey);

/** The colour of a community; those without one are blue. */
export const accentOf = (hue: string | null | undefined) => hues[isHueKey(hue) ? hue : 'blue'].primary;

const TILE_TONE_KEYS = [
  'blue',
  'teal',
  'violet',
  'orange',
  'pink',
  'green',
] as const satisfies readonly TileTone[];

/** The same name always gets the same tone. */
export function toneOf(text: string) {
  let hash = 0;
  for (let at = 0; at < text.length; at++) hash = (hash * 31 + text.charCodeAt(at)) | 0;
  return TILE_TONE_KEYS[Math.abs(hash) % TILE_TONE_KEYS.length] ?? 'blue';
}
