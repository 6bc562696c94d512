/*
 * Pins that counts are cut, not rounded: 1999 reads 1.9K, never 2K.
 */
import { compactCount } from './compactCount';

test.each([
  [0, '0'],
  [999, '999'],
  [1000, '1K'],
  [1999, '1.9K'],
  [48_700, '48K'],
  [150_000, '1.5L'],
  [23_000_000, '2.3Cr'],
])('%d reads %s', (count, text) => expect(compactCount(count)).toBe(text));
