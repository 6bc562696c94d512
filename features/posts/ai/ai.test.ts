/*
 * Pins the edge cases of the small pure rules behind the AI features: script detection, foreign
 * text, feature switches and the usage bar.
 */
import { isForeign } from '../translate/readerLanguage';
import { aiFlagsOf } from './aiFlagsOf';
import { looksHindi } from './looksHindi';
import { usedShare } from './usedShare';

// Vowel signs and the virama are marks, not letters: the first text has 4 Devanagari letters of 9,
// about 0.44, and passes. The second has 2 of 5, exactly 0.4, and the limit must be exceeded.
test.each([
  ['नमस्ते teams', true],
  ['कख abc', false],
  ['2026 · 👍 !', false],
  ['', false],
])('"%s" looks Hindi: %s', (text, isHindi) => {
  expect(looksHindi(text)).toBe(isHindi);
});

test.each([
  [' नमस्ते ', 'en', true],
  ['नमस्ते', 'hi', false],
  ['👍', 'hi', true],
  ['  ', 'hi', false],
  ['नमस्ते', null, false],
] as const)('"%s" is foreign to a reader of %s: %s', (text, reader, expected) => {
  expect(isForeign(text, reader)).toBe(expected);
});

test('a feature is on for accounts that have AI at all, also while it rests', () => {
  // One feature is switched off and clips is left out altogether; both must read as off.
  const features = { writers: true, translate: false };
  const on = (enabled: boolean, paused = false) =>
    ['writers', 'translate', 'clips'].map(aiFlagsOf({ flags: { enabled, paused, features }, prefs: {} }).on);
  expect([on(true), on(true, true), on(false)]).toEqual([
    [true, false, false],
    [true, false, false],
    [false, false, false],
  ]);
  expect(aiFlagsOf({ prefs: {} })).toMatchObject({ loaded: false, enabled: false, paused: false });
});

test('a bar is never more than full', () => {
  expect([usedShare(3, 12), usedShare(13, 12), usedShare(0, 0)]).toEqual([0.25, 1, 1]);
});
