/*
 * Pins down the pure helpers of the deal list: letters and tones of the marks, the bucket of a
 * decline and the limit on notes.
 */
import { brandLetters, dealTone } from './DealMark';
import { notesWith, stageOf } from './stages';

// Words that begin with a bracket or a quote are skipped; when none is left, the mark is '?'.
test.each([
  ['  Tender Coco Water', 'TC'],
  ['मिलेट मॉर्निंग', 'मम'],
  ['stride', 'S'],
  ['(the) "club"', '?'],
])('the mark of %s', (name, letters) => {
  expect(brandLetters(name)).toBe(letters);
});

// Index 8 starts the round again: (8 - 1) % 7 is 0, 'gold'.
test('marks take turns after the first', () => {
  expect([0, 1, 7, 8].map(dealTone)).toEqual([undefined, 'gold', 'orange', 'gold']);
});

test('a decline is over, and its reason goes below the notes as far as there is room', () => {
  expect(stageOf('declined')).toBe('done');
  expect(notesWith(null, 'Declined: price')).toBe('Declined: price');
  expect(notesWith('They call on Friday', 'Declined: price')).toBe('They call on Friday\nDeclined: price');
  const full = 'x'.repeat(3000);
  expect(notesWith(full, 'Declined: price')).toBe(full);
});
