/*
 * Checks how an emoji finds its kind and how topReactions ranks counts.
 */
import { topReactions } from '../gallery/pieces/marks/topReactions';
import { isShownReaction, REACTION_KINDS, reactionKind } from './reactions';

const [heart, hands] = REACTION_KINDS.map((kind) => kind.emoji) as [string, string];
const top = (...counts: [string, number][]) =>
  topReactions(counts.map(([emoji, count]) => ({ emoji, count }))).map(
    ({ kind, count }) => `${kind.key} ${count}`,
  );

test('older kinds are known but not offered', () => {
  // The stored heart is two code points, and the lookup compares whole strings, so the bare 2764
  // below finds nothing.
  expect([...heart].map((unit) => unit.codePointAt(0)?.toString(16))).toEqual(['2764', 'fe0f']);
  expect(reactionKind('👍')).toMatchObject({ key: 'like', shown: '👏' });
  expect(isShownReaction('👍')).toBe(false);
  expect(reactionKind('\u2764')).toBeNull();
  expect(reactionKind(heart)).toBe(REACTION_KINDS[0]);
});

test('the kinds given most come first; equal ones keep their order', () => {
  // The 9 likes drop out as an older kind, and the tie at 3 follows REACTION_KINDS, not the input.
  expect(top([hands, 3], [heart, 3], ['👍', 9])).toEqual(['love 3', 'namaste 3']);
  expect(top([heart, 1], [hands, 4])).toEqual(['namaste 4', 'love 1']);
  // Counts of one emoji add up, 2 and 3 to 5, and a zero is left out.
  expect(top([heart, 2], [heart, 3], [hands, 0])).toEqual(['love 5']);
});
