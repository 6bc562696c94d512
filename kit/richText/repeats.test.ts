/*
 * Feeds small tables of lines to dropDayEcho and withoutRepeats and compares the whole returned
 * text, so spacing and line breaks count as well.
 */
import { dropDayEcho, withoutRepeats } from './repeats';

test.each([
  ['Day 3 of 21 · Day 3', 'Day 3 of 21'],
  ['day 3 of 21·DAY 3', 'day 3 of 21'],
  ['Morning\nDay 3 of 21 · Day 3  \nMat', 'Morning\nDay 3 of 21\nMat'],
  ['Day 3 of 21 · Day 4', 'Day 3 of 21 · Day 4'],
  ['Day 3 of 21 · Day 31', 'Day 3 of 21 · Day 31'],
  ['Day 03 of 21 · Day 3', 'Day 03 of 21 · Day 3'],
  ['Day 3 of 21 · Day 3 · Yoga', 'Day 3 of 21 · Day 3 · Yoga'],
])('%j says its day once', (text, once) => expect(dropDayEcho(text)).toBe(once));

// Each "·" piece is matched in lower case without punctuation, so "yoga! · DAY 3" goes because
// "yoga" and "day 3" both occur in the repeats. A line with no letters or digits, such as "—",
// stays.
test.each([
  ['Day 3 of 21 · Day 3\nBring a mat', ['Day 3 of 21', 'Morning yoga'], 'Bring a mat'],
  ['yoga! · DAY 3', ['Day 3 of 21', 'Morning yoga'], ''],
  ['Morning yoga · Asha', ['Morning yoga'], 'Morning yoga · Asha'],
  ['सुबह का योग', ['आज: सुबह का योग'], ''],
  ['—\n\nHello', ['Hello there', null], '—'],
  ['Hello', ['', null], 'Hello'],
])('%j after %j leaves %j', (body, repeats, left) => expect(withoutRepeats(body, repeats)).toBe(left));
