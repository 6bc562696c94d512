/*
 * Checks that a cover counts as drawn when its number is the community's number plus 300000.
 */
import { isDrawnCover } from './isDrawnCover';

const id = '00000000-0000-7000-8000-000000000001';

// The digits 493e1 are 300001, which is 1 + 300000. A capital E does not fit the pattern, and
// 493e2 is one too many.
test.each([
  ['00000000-0000-7000-8000-0000000493e1', true],
  ['00000000-0000-7000-8000-0000000493E1', false],
  ['00000000-0000-7000-8000-0000000493e2', false],
  [null, false],
])('a cover of its own or a drawn one: %s', (coverKey, drawn) =>
  expect(isDrawnCover({ id, coverKey })).toBe(drawn),
);
