import { reactionKind } from '@/kit/marks/reactions';

/** One person, one reaction: the earlier one is taken back first. */
export function pickReaction(mine: readonly string[], emoji: string, toggle: (emoji: string) => void) {
  const current = mine.find((one) => reactionKind(one)) ?? mine[0];
  if (current && current !== emoji) toggle(current);
  toggle(emoji);
}
