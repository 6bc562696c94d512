import type { Group } from '@/contract/group';
import { accents, isAccentKey } from '@/kit/theme/accents';
import { hues, isHueKey } from '@/kit/theme/hues';
import type { TileTone } from '@/kit/theme/tileTones';
import { publicAssetUrl } from '@/media/publicAssetUrl';

export const logoOf = ({ avatarKey }: { avatarKey?: string | null }) => publicAssetUrl(avatarKey);
export const coverOf = ({ coverKey }: { coverKey?: string | null }) => publicAssetUrl(coverKey);

/** The colour that stands for a community among others. */
export const accentOf = (hue?: string | null) => hues[isHueKey(hue) ? hue : 'blue'].primary;

/** The colours that a group was given, over those of its community. */
export const ownAccentOf = ({ settings }: Pick<Group, 'settings'>) =>
  isAccentKey(settings.theme) ? accents[settings.theme] : undefined;

/** For a mark that carries white: the accents themselves are too light for it. */
export const ownColourOf = (group: Pick<Group, 'settings'>) => ownAccentOf(group)?.light.ink;

export const TILE_TONE_KEYS = [
  'blue',
  'teal',
  'violet',
  'orange',
  'pink',
  'green',
] as const satisfies TileTone[];

/** The same name or id always has the same tone. */
export function toneOf(text: string): (typeof TILE_TONE_KEYS)[number] {
  let hash = 0;
  for (let at = 0; at < text.length; at++) hash = (Math.imul(hash, 31) + text.charCodeAt(at)) | 0;
  return TILE_TONE_KEYS[Math.abs(hash) % TILE_TONE_KEYS.length] ?? 'blue';
}
