import { keepLastWords, keepTail, keepTogether } from './keepWords';
import { scaledOverrides } from './scaledOverrides';
import { textSizeStep } from './textSize';

test('small text stays readable and its line height follows it', () => {
  expect(scaledOverrides({ fontSize: 11, lineHeight: 14 }, 0.84)).toEqual({
    fontSize: 10.5,
    lineHeight: (14 * 10.5) / 11,
  });
  expect(scaledOverrides({ fontSize: 9, lineHeight: 12 }, 1)).toEqual({ fontSize: 10.5, lineHeight: 14 });
  expect(scaledOverrides({ fontSize: 14, letterSpacing: 1 }, 1)).toBeNull();
  expect(scaledOverrides({ lineHeight: 20 }, 1.08)?.lineHeight).toBeCloseTo(21.6);
  expect(scaledOverrides({ fontSize: 30, letterSpacing: -0.5 }, 1.16)?.letterSpacing).toBeCloseTo(-0.58);
  expect(scaledOverrides({ color: 'red' }, 1.16)).toBeNull();
});

test.each([
  ['4', 4],
  ['0', 0],
  ['7', 2],
  ['', 2],
  [1.5, 2],
  [null, 2],
])('the stored text size %p is step %p', (value, step) => expect(textSizeStep(value)).toBe(step));

test.each([
  ['Join the community today and get access', 'Join the community today and get~access'],
  ['Pay once and learn forever — lifetime', 'Pay once and learn forever~—~lifetime'],
  ['Book your seat before it is gone · 120 left', 'Book your seat before it is gone · 120~left'],
  ['A first line of several words\none  two  three ', 'A first line of several words\none two~three '],
  ['Hi there you', 'Hi there you'],
  ['Everything about internationalisation', 'Everything about internationalisation'],
  ['Join the community of internationalists', 'Join the community of internationalists'],
])('%p keeps its last words together', (text, kept) => {
  const tied = keepLastWords(text);
  expect(tied.replaceAll('\u00A0', '~')).toBe(kept);
  expect(keepLastWords(tied)).toBe(tied);
});

test('of several children the last text is tied to what it belongs to', () => {
  expect(keepTail([45, ' min'])).toEqual([45, '\u00A0min']);
  const joined = ['You and your friends joined today', { type: 'b' }];
  expect(keepTail(joined as never)).toEqual(joined);
  expect(keepTail(7)).toBe(7);
});

test.each([
  [false, 'Twenty percentage\u00A0problems'],
  [true, 'Twenty percentage problems'],
])('long last words are tied, but not in large letters, where they would break: %p', (isLarge, kept) =>
  expect(keepTogether('Twenty percentage problems', 2, isLarge)).toBe(kept),
);
