/*
 * Works out a tap's result without touching its input, so a caller can show it before sending
 * anything.
 */
import type { MessageReaction } from '@/contract/groupMessage';
import { reactionKind } from '@/kit/marks/reactions';

export interface GivenReactions {
  reactions: readonly MessageReaction[];
  mine: readonly string[];
}

/** What a tap on an emoji changes: the reactions after it, and what the platform has to toggle, in order. */
export function reactionChange({ reactions, mine }: GivenReactions, emoji: string) {
  const takenBack = mine.includes(emoji);
  // Taking back removes just that emoji. A new pick removes my reactions of every known kind,
  // while emojis that `reactionKind` doesn't know stay mine.
  const removed = takenBack ? [emoji] : mine.filter((one) => reactionKind(one));
  const added = takenBack ? [] : [emoji];
  // A newly given emoji needs an entry at 0 to be raised to 1 below. With 🔥 at 2 and mine, tapping
  // ❤️ gives 🔥 1 and ❤️ 1, and toggles 🔥 before ❤️.
  const listed = [
    ...reactions,
    ...added
      .filter((one) => !reactions.some((entry) => entry.emoji === one))
      .map((one) => ({ emoji: one, count: 0 })),
  ];
  return {
    toggles: [...removed, ...added],
    reactions: listed.map((entry) => {
      if (removed.includes(entry.emoji)) return { ...entry, count: Math.max(0, entry.count - 1) };
      return added.includes(entry.emoji) ? { ...entry, count: entry.count + 1 } : entry;
    }),
    mine: [...mine.filter((one) => !removed.includes(one)), ...added],
  };
}
