/*
 * These tests pin the short texts for days, stays, playing times and first names, mostly as tables
 * of input and expected words. The moments for date ranges are built in the device's own time
 * zone. The weekday and day-key checks start from a UTC instant instead and expect the Indian day.
 */
import { dateRange, dateRangeAt } from './dateRange';
import { istDayKey } from './dayKeys';
import { dayChip, dayLong, nightsWords, weekdayIst } from './dayLabels';
import { firstName } from './firstName';
import { mmss } from './mmss';

/**
 * The expected words carry no year, so the dates have to lie in the current one.
 */
const year = new Date().getFullYear();
const at = (month: number, day: number, hour = 10) => new Date(year, month - 1, day, hour).getTime();

// An end in the small hours belongs to the evening before: 5 Sep 20:00 to 8 Sep 01:00 reads "5–7
// Sep".
test.each([
  [at(3, 5), at(3, 8), '5–8 Mar'],
  [at(3, 30), at(4, 2), '30 Mar – 2 Apr'],
  [at(9, 5, 9), at(9, 5, 18), '5 Sep'],
  [at(9, 5, 20), at(9, 6, 1), '5 Sep'],
  [at(9, 5, 20), at(9, 8, 1), '5–7 Sep'],
])('a range of dates is written once where it can be', (start, end, words) => {
  expect(dateRange(start, end)).toBe(words);
});

test('a range on one day begins at a time', () => {
  expect(dateRangeAt(at(9, 5, 19), at(9, 5, 21))).toBe('5 Sep, 7:00 pm');
});

test.each([
  ['2026-09-05', '2026-09-08', /^5–8 Sept?$/],
  ['2026-09-30', '2026-10-02', /^30 Sept? – 2 Oct$/],
  ['2026-10-02', null, /^2 Oct$/],
  ['', '2026-10-02', /^$/],
])('a stay from %s to %s', (first, last, words) => expect(nightsWords(first, last)).toMatch(words));

test('days are named in India as they begin there', () => {
  // India is five and a half hours ahead of UTC, so this is already 01:30 on the 9th there.
  expect(istDayKey('2026-03-08T20:00:00Z')).toBe('2026-03-09');
  expect(weekdayIst('2026-03-08T20:00:00Z')).toBe('Mon');
});

test('a day has a short and a long name', () => {
  expect(dayChip('2026-03-09')).toBe('Mon 9');
  expect(dayLong('2026-09-07')).toBe('Mon, 7 Sep');
});

// Minutes do not roll over into hours: 3,725 seconds stay 62:05. A negative time is held at zero.
test.each([
  [(62 * 60 + 5) * 1000, '62:05'],
  [-1, '0:00'],
])('%d ms are %s', (time, words) => expect(mmss(time)).toBe(words));

test.each([
  ['Dr. Asha Rao', 'Asha'],
  ['Shri', 'Shri'],
  ['S. Raman', 'Raman'],
  ['M.S. Subbu', 'Subbu'],
  ['K Asha', 'Asha'],
  ['पं. राघव मिश्र', 'राघव'],
  ['  ', ''],
  ['Dr.Asha Rao', 'Dr.Asha'],
  ['Former\u00A0member', 'Former\u00A0member'],
  ['Member 4821', 'Member 4821'],
])('"%s" is greeted as "%s"', (name, first) => expect(firstName(name)).toBe(first));
