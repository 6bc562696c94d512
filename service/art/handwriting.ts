/*
 * Writes short texts as pen strokes instead of font glyphs, so the result doesn't depend on
 * installed fonts. Each character is looked up in SIGNS, which therefore has to hold every one
 * used except the space.
 */
import { at, path } from './svg';

/** Each sign in a box of 60 by 100, as a hand writes it. */
const SIGNS: Record<string, string> = {
  0: 'M32 4Q2 6 4 52Q8 98 32 96Q58 92 56 46Q52 2 30 5',
  1: 'M14 22Q28 16 34 2Q31 50 34 97',
  2: 'M6 24Q12 2 34 4Q56 10 48 36Q38 62 5 94Q30 86 57 93',
  3: 'M8 12Q36 -6 48 16Q54 42 22 47Q58 48 54 76Q42 104 5 88',
  4: 'M38 4Q20 38 4 64Q30 66 57 62M42 36Q40 66 43 97',
  5: 'M52 5Q30 8 14 6Q12 26 10 44Q50 34 54 66Q48 102 6 91',
  6: 'M46 4Q10 34 6 68Q8 100 34 96Q60 88 52 62Q36 40 10 64',
  7: 'M5 8Q32 10 56 5Q34 46 22 97',
  8: 'M50 18Q36 -4 16 12Q4 34 32 46Q62 62 50 86Q28 106 10 84Q4 62 32 46Q58 30 50 18',
  9: 'M52 28Q44 0 18 8Q-2 28 12 48Q38 58 52 26Q52 66 42 97',
  '?': 'M8 26Q14 0 38 5Q60 16 44 40Q28 52 30 68M30 92Q31 95 30 97',
  '<': 'M52 20Q28 38 8 50Q30 62 54 80',
  '+': 'M30 26Q31 50 30 76M6 51Q30 49 56 51',
  '√': 'M2 56Q10 54 14 50Q20 74 26 94Q34 40 46 4Q80 2 112 5',
  x: 'M10 40Q26 66 50 94M50 40Q32 66 8 95',
  '✓': 'M6 58Q16 72 22 90Q34 46 58 12',
  '✗': 'M8 14Q28 46 54 90M54 12Q30 48 6 92',
};

/** Writes signs in a row around x, the middle of the line at y. */
export function written(
  text: string,
  x: number,
  y: number,
  size: number,
  colour: string,
  turn = 0,
  pen = 11,
): string {
  // A box of 60 and a gap of 12. `10` is 2 * 72 - 12 = 132 wide, so its signs start at -66 and 6,
  // centred on x. The bar of the root reaches 112 and so covers the sign after it.
  const step = 72;
  const signs = [...text].map((sign, i) =>
    sign === ' '
      ? ''
      : path(SIGNS[sign]!, {
          transform: `translate(${i * step - (text.length * step - 12) / 2} -50)`,
          fill: 'none',
          stroke: colour,
          strokeWidth: pen,
          strokeLinecap: 'round',
          strokeLinejoin: 'round',
        }),
  );
  // Signs are 100 high, so a size of 250 becomes a scale of 2.5.
  return at(x, y, signs, size / 100, turn);
}
