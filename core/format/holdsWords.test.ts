/*
 * Checks that case, word order, unfinished words and the Hindi dot don't hinder a match, while one
 * missing word does.
 */
import { holdsWords } from './holdsWords';

test.each([
  ['फ़ातिमा ज़ैदी', 'फातिमा', true],
  ['फातिमा ज़ैदी', '  ज़ैदी फ़ातिमा ', true],
  ['Fatima Zaidi', 'zaidi fat', true],
  ['Fatima Zaidi', 'fatima khan', false],
  ['Fatima Zaidi', '', true],
])('%s is found by "%s": %s', (name, typed, found) => expect(holdsWords([name, null], typed)).toBe(found));
