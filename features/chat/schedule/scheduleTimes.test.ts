/*
 * Checks the planning rules and their wording against a clock frozen at 11:30 on 16 December 2026,
 * local time.
 */
import { setPlatformClock } from '@/core/clock/platformTime';

import { clockWords, goesOutWords } from './goesOutWords';
import { minutesAt, minutesOn, wheelRows } from './scheduleTimes';
import { timeGone } from './timeGone';

const now = new Date(2026, 11, 16, 11, 30);
beforeEach(() => void jest.useFakeTimers({ now }));
afterEach(() => void jest.useRealTimers());

// The minute of lead is itself excluded: 60,000 ms ahead is gone, 60,001 is not. "soon" parses to
// NaN, and the negated comparison in timeGone counts that as gone.
test.each([
  ['exactly a minute ahead', now.getTime() + 60_000, true],
  ['a moment later', now.getTime() + 60_001, false],
  ['the past', '2020-01-01T00:00:00Z', true],
  ['no time at all', 'soon', true],
])('whether %s is gone', (_, when, gone) => expect(timeGone(when)).toBe(gone));

test('on a phone that is ten minutes ahead, a post can be planned for the next ones', () => {
  setPlatformClock(now.getTime() - 600_000, now.getTime());
  expect(timeGone(now)).toBe(false);
  // Equal times leave no difference between the two clocks, so the shift does not reach later
  // tests.
  setPlatformClock(0, 0);
});

test.each([
  [0, 5, '12:05 AM'],
  [12, 0, '12:00 PM'],
  [13, 7, '1:07 PM'],
])('%i:%i in words', (hours, minutes, words) =>
  expect(clockWords(new Date(2026, 0, 1, hours, minutes))).toBe(words),
);

test('a planned time names its day', () =>
  expect(goesOutWords(new Date(2026, 11, 17, 17, 30), 'en-IN')).toBe('Thu 17 Dec, 5:30 PM'));

// At 11:00, 540 is over and 720 is the first preset left. At 19:00 all presets are over, and 1140
// + 5 rounds up to 1155, which is 19:15.
test.each([
  ['moves on to the next one that is left', 11, 540, 720],
  ['stays when it is still ahead', 11, 1080, 1080],
  ['takes the next quarter when no usual time is left', 19, 540, 1155],
])('today, a chosen time %s', (_, hour, chosen, expected) => {
  jest.setSystemTime(new Date(2026, 11, 16, hour, 0));
  expect(minutesOn(new Date(2026, 11, 16), chosen)).toBe(expected);
});

test('the wheel shows a time by its quarter, and twelve begins each half of the day', () => {
  expect(wheelRows(607)).toEqual({ hour: 9, quarter: 0, half: 0 });
  expect([minutesAt(11, 0, 0), minutesAt(11, 0, 1), minutesAt(4, 3, 1)]).toEqual([0, 720, 1065]);
});
