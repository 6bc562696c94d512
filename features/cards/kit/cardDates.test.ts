/*
 * Pins the words cards use for slots, stays and plan lines.
 */
import { dayLine } from '../kinds/dated/dayLine';
import { dayRange, slotLabel, stayDays } from './cardDates';

/**
 * Months count from 1 here, and the moment is built in local time, so the expected texts hold in
 * any zone.
 */
const at = (month: number, day: number, hour = 12, minute = 0) =>
  new Date(2025, month - 1, day, hour, minute).toISOString();

test('a slot leaves out full hours’ minutes', () => {
  expect([at(3, 3, 17), at(3, 3, 17, 30), at(3, 4, 0, 5)].map(slotLabel)).toEqual([
    'Mon 5 pm',
    'Mon 5:30 pm',
    'Tue 12:05 am',
  ]);
});

// Days are counted by calendar: 30 January to 2 February makes 4, and eight hours over midnight
// make 2.
test.each([
  [at(3, 14), null, 1, '14'],
  [at(3, 14, 22), at(3, 15, 6), 2, '14–15'],
  [at(1, 30), at(2, 2), 4, '30–2 FEB'],
])('a stay from %s to %s', (start, end, days, range) => {
  expect([stayDays(start, end), dayRange(start, end)]).toEqual([days, range]);
});

test.each([
  [' day 12: Return', '12', 'Return'],
  ['Day 3 - Valley trek', '3', 'Valley trek'],
  ['Day one: Arrival', '2', 'Day one: Arrival'],
  ['Day 3:', '2', 'Day 3:'],
])('the second line of a plan, "%s"', (line, title, sub) =>
  expect(dayLine(line, 2, String)).toEqual({ title, sub }),
);
