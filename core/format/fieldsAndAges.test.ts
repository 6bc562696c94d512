/*
 * Checks how typed local times are parsed and how ages are worded. Both sides are built in the
 * phone's zone, so the cases hold anywhere.
 */
import { parseLocalDateTime } from './parseLocalDateTime';
import { timeAgo } from './timeAgo';

test.each([
  ['2026-03-01 18:30', new Date(2026, 2, 1, 18, 30).toISOString()],
  ['2026-02-30 10:00', null],
  ['2026-03-01 24:00', null],
  ['2026-03-01', null],
  ['', null],
])('a field with "%s" names %s', (text, time) => {
  // A Date would roll 30 February over to 2 March; the parser must answer null.
  expect(parseLocalDateTime(text)).toBe(time);
});

const MINUTE = 60_000;
const now = new Date(2026, 2, 20, 12).getTime();

test.each([
  [0.5 * MINUTE, 'now'],
  [59 * MINUTE, '59 min ago'],
  [60 * MINUTE, '1 h ago'],
  [3 * 1440 * MINUTE, '3 d ago'],
  [8 * 1440 * MINUTE, '12 Mar'],
])('%d ms ago reads "%s"', (age, text) => {
  expect(timeAgo(now - age, now).toLowerCase()).toContain(text.toLowerCase());
});
