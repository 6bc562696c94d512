/*
 * Checks how found words are marked, how a long message is cut and which of several lines is
 * shown.
 */
import { bestLine, foundAt, snippetOf } from './foundWords';

const marked = (words: string, text: string) =>
  foundAt(words, text).map(({ start, end }) => words.slice(start, end));

test('a text is marked as a whole, or its single words', () => {
  expect(marked('Tea at the ghat, tea at home', 'TEA AT')).toEqual(['Tea at', 'tea at']);
  expect(marked('Bring tea and a mat', 'mat  tea')).toEqual(['mat', 'tea']);
  // The nine repeats take 81 characters, so "tea" starts at 88, beyond the 56 up to which a line
  // stays whole.
  expect(snippetOf(`${'Long ago '.repeat(9)}we had tea and a mat`, 'mat tea')).toMatch(
    /^….*we had tea and a mat$/,
  );
});

test('a market note shows what it says when its name alone would not tell why it was found', () => {
  const lines = ['Tata Power', 'Tata Power', 'Power demand rises with the heat'];
  // All three lines hold "power" once, and a tie goes to the first.
  expect(bestLine(lines, 'power')).toBe(lines[0]);
  expect(bestLine(lines, 'heat power')).toBe(lines[2]);
});
