import { alerts } from '@/strings/en/nicheA/alerts';

import { closesWords } from './alertDates';

test.each([
  ['2026-03-15', 'Closes today'],
  ['2026-03-16', 'Closes tomorrow'],
  ['2026-03-21', 'Closes in 6 days'],
  ['2026-03-22', 'Closes 22 Mar'],
])('on the 15th, a job with the last day %s: %s', (day, expected) => {
  const noon = Date.parse('2026-03-15T12:00:00+05:30');
  expect(closesWords(`${day}T23:59:59+05:30`, 'en', alerts, noon)).toBe(expected);
});
