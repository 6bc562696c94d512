/*
 * Totals the counts for each known reaction kind and keeps the largest few.
 */
import { REACTION_KINDS, type ReactionKind } from '../../../marks/reactions';

export const REACTION_KINDS_SHOWN = 2;

/** The kinds given most, the most given first. */
export function topReactions(
  reactions: readonly { emoji: string; count: number }[],
  most = REACTION_KINDS_SHOWN,
): { kind: ReactionKind; count: number }[] {
  // Entries with the same emoji are added up, and a negative count adds nothing: 3, -1 and 2 give
  // 5.
  const countOf = ({ emoji }: ReactionKind) =>
    reactions.reduce((sum, one) => sum + (one.emoji === emoji ? Math.max(0, one.count) : 0), 0);
  // Starting from the known kinds leaves out other emoji, and the stable sort keeps ties in this
  // list's order.
  return REACTION_KINDS.map((one) => ({ kind: one, count: countOf(one) }))
    .filter(({ count }) => count > 0)
    .toSorted((a, b) => b.count - a.count)
    .slice(0, most);
}
