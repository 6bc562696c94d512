/*
 * Turns each header into bytes, one per character, and checks that looksLikeImage accepts RIFF and
 * ftyp files only with a picture brand.
 */
import { looksLikeImage } from './looksLikeImage';

test.each([
  ['\u00FF\u00D8\u00FF\u00E0', true],
  ['\u0089PNG\r\n', true],
  ['GIF89a', true],
  ['RIFF1234WEBP', true],
  ['RIFF1234WAVE', false],
  ['0000ftypheic', true],
  ['0000ftypisom', false],
  ['%PDF-1.7 1 0', false],
  ['', false],
])('%j is a picture: %s', (start, expected) => {
  expect(looksLikeImage(Uint8Array.from(start, (letter) => letter.charCodeAt(0)))).toBe(expected);
});
