/*
 * Gives each kind of calendar entry a strong and a soft colour from the tones of the current theme
 * mode, by way of four groups.
 */
import { TILE_TONES, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';

const GROUPS = { live: 'orange', event: 'blue', money: 'green', post: 'violet' } as const satisfies Record<
  string,
  TileTone
>;

const groupOfKind = new Map<string, keyof typeof GROUPS>([
  ['live', 'live'],
  ['booking', 'live'],
  ['class', 'live'],
  ['event', 'event'],
  ['challenge', 'event'],
  ['giveaway', 'event'],
  ['test', 'event'],
  ['tournament', 'event'],
  ['payout', 'money'],
  ['money', 'money'],
]);

/** The strong and the soft colour of what stands in the calendar. */
export function useEntryColours() {
  const tones = TILE_TONES[useTheme().mode];
  return (kind: string) => {
    // A booking belongs to the live group and turns orange. A kind that is not in the map counts
    // as a post and turns violet.
    const { ink, tint } = tones[GROUPS[groupOfKind.get(kind) ?? 'post']];
    return { strong: ink, soft: tint };
  };
}
