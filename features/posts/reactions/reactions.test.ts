/*
 * Checks the rule of one reaction per person in both of its forms, the computed change and the
 * direct toggling, and then how a text is cut at hashtags. Each table row lists my reactions, the
 * emoji tapped and what should follow. The order of toggles matters in both tables, as the older
 * reaction has to go first.
 */
import { splitTags } from '../splitTags';
import { pickReaction } from './pickReaction';
import { reactionChange } from './reactionChange';

const love = '❤️';
const namaste = '🙏';
const fire = '🔥';

test.each([
  ['takes an older kind back first', [fire], love, [fire, love], [love], { [fire]: 1, [love]: 1 }],
  ['takes mine back', [love], love, [love], [], { [fire]: 2, [love]: 0 }],
  ['leaves unknown emojis alone', ['🦄'], love, [love], ['🦄', love], { [fire]: 2, [love]: 1 }],
])('a tap %s', (_, mine, emoji, toggles, after, counts) => {
  // ❤️ is listed only when it is mine, so the other rows also cover an emoji that has no entry
  // yet.
  const reactions = [{ emoji: fire, count: 2 }, ...(mine.includes(love) ? [{ emoji: love, count: 1 }] : [])];
  const change = reactionChange({ reactions, mine }, emoji);
  expect(change.toggles).toEqual(toggles);
  expect(change.mine).toEqual(after);
  expect(Object.fromEntries(change.reactions.map((one) => [one.emoji, one.count]))).toEqual(counts);
});

// The third row's heart lacks the variation selector, so it is a different string from `love` and
// is taken back like any other older reaction.
test.each([
  [[love], namaste, [love, namaste]],
  [[love], love, [love]],
  [['❤'], love, ['❤', love]],
  [[], namaste, [namaste]],
])('with %j, picking %s toggles %j', (mine, emoji, toggled) => {
  const toggle = jest.fn();
  pickReaction(mine, emoji, toggle);
  expect(toggle.mock.calls.flat()).toEqual(toggled);
});

test('a hashtag ends where its letters do', () => {
  expect(splitTags('Yoga #day_1, #योग!')).toEqual(['Yoga ', '#day_1', ', ', '#य', 'ोग!']);
});
