/*
 * Pins down the pure helpers behind the compose forms, plus the hook that finds a post's link.
 * Most cases are tables of input and expected output, and several check a form helper against the
 * card code that later reads its result.
 */
import { renderHook } from '@testing-library/react-native';

import { streamOf } from '@/features/cards/niche/streamOf';
import { wordOf } from '@/features/cards/niche/wordOf';
import { pollRows } from './pollRows';
import { usePostLink } from './usePostLink';
import { quizFaults, quizMessage } from './quiz/quizMessage';
import { EMPTY_WORD, tomorrowAt8, wordBody, wordFaults } from './word/wordForm';

// One test below freezes the clock; without this the fake time would leak into the tests after it.
afterEach(() => jest.useRealTimers());

// Each letter is a row and a space is a blank one. Two filled rows gain a free third, a blank last
// row is enough, a single row is left alone, and nine rows are cut to eight with no free one
// added.
test.each([
  ['ab', 'ab '],
  ['a ', 'a '],
  ['a', 'a'],
  ['abcdefghi', 'abcdefgh'],
])('the rows "%s" become "%s"', (rows, shown) => {
  const cells = (text: string) => text.split('').map((letter) => letter.trim());
  expect(pollRows(cells(rows))).toEqual(cells(shown));
});

// Row 2 holds '5'. Of the two rows before it only '4' is filled, so the right option becomes index
// 1. Marking row 0, which is blank, is a fault.
test('a quiz follows its right answer past blank rows, and keeps the indentation of its code', () => {
  const form = { question: ' Sum? ', code: '  x = 5\n\n', answers: ['', '4', '5', ''], right: 2 };
  expect(quizMessage(form)).toMatchObject({
    body: '  x = 5',
    poll: { question: 'Sum?', options: ['4', '5'], correctOption: 1 },
  });
  expect(quizMessage({ ...form, code: ' \n' })).not.toHaveProperty('body');
  expect(quizFaults({ ...form, right: 0 }).right).toBe(true);
});

// The writer and the reader of a word must agree on the line format, even with a dot inside the
// meaning. Fields left blank leave no empty line behind.
test('a word is read back as it was written', () => {
  const form = {
    word: 'Punctual',
    say: 'PUNK',
    meaning: 'On time · prompt',
    hindi: 'पाबंद',
    example: 'Be it.',
  };
  expect(wordOf(wordBody(form))).toEqual(form);
  expect(wordBody({ ...EMPTY_WORD, word: ' Hi ', hindi: 'नमस्ते' })).toBe('Hi\nनमस्ते');
});

test.each([
  ['word', { word: 'one two three four five', meaning: 'many' }],
  ['word', { word: 'https://example.com', meaning: 'a link' }],
  ['meaning', { word: 'Alone', example: 'No meaning.' }],
  ['hindi', { word: 'Water', hindi: 'paani' }],
] as const)('the word form refuses its %s in %j', (field, form) =>
  expect(wordFaults({ ...EMPTY_WORD, ...form })[field]).toBe(true),
);

// Both results are 08:00 at +05:30. The two moments fall on the same UTC day, 1 March, yet give
// different mornings, so "tomorrow" has to be counted from the local date.
test.each([
  ['2026-03-02T00:30:00+05:30', '2026-03-03T02:30:00.000Z'],
  ['2026-03-01T23:00:00+05:30', '2026-03-02T02:30:00.000Z'],
])('tomorrow morning, seen from %s', (now, then) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(tomorrowAt8().toISOString()).toBe(then);
});

test.each([
  [{ type: 'stream', url: 'https://a.in' }, ' Finals ', { title: 'Finals', url: 'https://a.in' }],
  [{ type: 'stream', url: '' }, 'Live HTTP://b.in', { title: 'Live', url: 'HTTP://b.in' }],
  [null, 'Tonight at ten\nhttps://c.in', { title: 'Tonight at ten', url: 'https://c.in' }],
  [null, 'No link', null],
])('the stream of %j, %j', (payload, body, stream) => expect(streamOf({ payload, body })).toEqual(stream));

// The Hindi full stop touches the address with no space between, so splitting at blanks alone
// would take it into the link.
test('the card of a post leads to the page, not to the full stop behind its address', async () => {
  const { result } = await renderHook(() => usePostLink('फ़ॉर्म: https://a.in/x। आज भरें'));
  expect(result.current.url).toBe('https://a.in/x');
});
