/*
 * Checks that 's is added just once, whatever its apostrophe or case.
 */
import { possessive } from './possessive';

test.each([
  ['Asha', "Asha's"],
  ['Chris', "Chris's"],
  ['Chalk’S', 'Chalk’S'],
  ["Ravi's", "Ravi's"],
])('%s becomes %s', (name, expected) => {
  expect(possessive(name)).toBe(expected);
});
