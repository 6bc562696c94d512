import type { MarketKind } from '@/contract/market';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';

export interface ProductLook {
  tone: TileTone;
  icon: KitIconName;
}

const LOOKS: readonly ProductLook[] = [
  { tone: 'pink', icon: 'sparkle' },
  { tone: 'gold', icon: 'star' },
  { tone: 'teal', icon: 'bag' },
  { tone: 'violet', icon: 'sparkle' },
  { tone: 'orange', icon: 'file' },
  { tone: 'red', icon: 'heart' },
];

/** The art of a product without a photo, by its place in a list, so that neighbours differ. */
export function productLook(kind: MarketKind, index: number): ProductLook {
  const look = LOOKS[index % LOOKS.length]!;
  return kind === 'digital' ? { ...look, icon: 'file' } : look;
}

export const ART_COLORS = ['#14B8A6', '#3B82F6', '#E3A008', '#E23A82', '#8B5CF6', '#F97316', '#1FA36B'];

/** The same colour for the same seed. */
export function artColor(seed: string | null | undefined) {
  if (!seed) return null;
  let hash = 0;
  for (let at = 0; at < seed.length; at += 1) hash = (hash * 31 + seed.charCodeAt(at)) >>> 0;
  return ART_COLORS[hash % ART_COLORS.length]!;
}
