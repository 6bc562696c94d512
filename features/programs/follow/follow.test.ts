/*
 * Checks the functions behind following a program: start dates, check-in forms, metrics, chart
 * points and the day strip. The clock is frozen before each test, because start dates and check-in
 * deadlines depend on the current day.
 */
import { askedFor, badMetrics, checkinBody, checkinWeek, isEarly } from '../checkins/checkinForm';
import { metricChange, metricKey, metricMeta, orderedMetrics } from '../checkins/metrics';
import { chartPoints } from '../progress/chartPoints';
import { cellsAround } from '../progress/DayStrip';
import { firstMondayOffset, monthRows, startAllowed } from './startDates';

// India is five and a half hours ahead of UTC, so it is already 01:30 on 1 February there. A
// helper that used the UTC date would be a day behind and fail here.
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-01-31T20:00:00Z') }));
afterEach(() => jest.useRealTimers());

test('a run begins from today in India up to ninety days ahead, or on Mondays alone', () => {
  const allowed = (mondayOnly: boolean, ...dates: string[]) =>
    dates.map((date) => startAllowed(date, mondayOnly));
  // Yesterday is refused and today passes. 2 May is exactly ninety days after 1 February, and 3
  // May is one too many.
  expect(allowed(false, '2026-01-31', '2026-02-01', '2026-05-02', '2026-05-03')).toEqual([
    false,
    true,
    true,
    false,
  ]);
  // 2 February and 27 April are Mondays in range, 3 February is a Tuesday, and 4 May is a Monday
  // beyond the ninety days.
  expect(allowed(true, '2026-02-02', '2026-02-03', '2026-04-27', '2026-05-04')).toEqual([
    true,
    false,
    true,
    false,
  ]);
  // Today is a Sunday, so the next Monday is one day off.
  expect(firstMondayOffset()).toBe(1);
});

test('a month stands Monday first', () => {
  const rows = monthRows(0);
  // February 2026 begins on a Sunday, which leaves six empty places before it.
  expect(rows[0]).toEqual([null, null, null, null, null, null, '2026-02-01']);
  expect(rows.flat().filter(Boolean)).toHaveLength(28);
  expect(rows.every((row) => row.length === 7)).toBe(true);
});

test('a check-in belongs to the week in which it is due', () => {
  const run = (dueOn: string) => ({ startedOn: '2026-01-07', nextCheckin: { dueOn, submitted: false } });
  // The two dates are the fifth and the twelfth day of the run, hence weeks 1 and 2.
  expect([run('2026-01-11'), run('2026-01-18')].map(checkinWeek)).toEqual([1, 2]);
});

test('a check-in opens three days before its day', () => {
  const due = (dueOn: string, submitted = false) => isEarly({ dueOn, submitted });
  // Seen from 1 February, the 5th is four days off and too early, while the 4th is three days off
  // and open. A day that has passed is not early, nor is a submitted check-in.
  expect([due('2026-02-05'), due('2026-02-04'), due('2026-01-29'), due('2026-02-05', true)]).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test('numbers are read as people type them, and what is none is told', () => {
  // The comma is a decimal sign in '72,5' but groups thousands in '12,000'. A blank is no error,
  // it is just left out.
  const typed = { weight_kg: '72,5', steps: '12,000', waist_cm: ' ', hips_cm: '9.9.9' };
  const failed = { uri: 'a', name: 'front.jpg', mimeType: 'image/jpeg', size: null };
  const photos = { front: { uri: 'a', failed }, side: { uri: 'b', id: 'asset' }, back: { uri: 'c' } };
  expect(badMetrics(typed)).toEqual(['hips_cm']);
  // The coach has dropped it since, and no field shows it any more.
  expect(badMetrics(askedFor(typed, ['weight_kg', 'energy_score']))).toEqual([]);
  // Only the side photo has an upload id, so it alone is sent, its slot listed beside its id. The
  // unreadable hips value and the blank note are left out.
  expect(checkinBody(2, { typed, photos, note: '  ' })).toEqual({
    week: 2,
    metrics: { weight_kg: 72.5, steps: 12_000 },
    photoUploadIds: ['asset'],
    photoSlots: ['side'],
  });
});

test('a number knows its change, and the first is the headline', () => {
  // In floating point 72 minus 72.8 is not exactly −0.8, so the change has to be rounded. Without
  // an earlier value there is no change to tell.
  expect([metricChange(72, 72.8), metricChange(5, 5), metricChange(5, undefined)]).toEqual([
    '−0.8',
    '±0',
    null,
  ]);
  expect(orderedMetrics({ energy_score: 4, grip: 3, weight_kg: 70 }).map(([key]) => key)).toEqual([
    'weight_kg',
    'grip',
    'energy_score',
  ]);
  // Punctuation and spaces between words become one underscore, digits alone give no key, and
  // Devanagari letters are kept.
  expect([metricKey(' Push-ups / day '), metricKey('123'), metricKey('पकड़')]).toEqual([
    'push_ups_day',
    '',
    'पकड़',
  ]);
  // With no names in the strings, label and unit must come from the key itself: thigh_cm splits
  // into Thigh and cm, but a bare kg stays a name.
  const strings = { programs: { metrics: {} } } as never;
  const own = ['push_ups_score', 'thigh_cm', 'muscle_pct', 'kg'];
  expect(own.map((key) => Object.values(metricMeta(key, strings)))).toEqual([
    ['Push ups', ''],
    ['Thigh', 'cm'],
    ['Muscle', '%'],
    ['Kg', ''],
  ]);
});

test('a chart puts the highest on top, and a flat line in the middle', () => {
  const at = (values: number[], width: number) =>
    chartPoints(
      values.map((value, week) => ({ week, value })),
      width,
    ).map(({ x, y }) => [x, y]);
  // The highest value, 72, gets the smallest y, since y grows downwards; 71 lies halfway between
  // 18 and 92, at 55. The x values are evenly spread from 5 to 205.
  expect(at([70, 72, 71], 210)).toEqual([
    [5, 92],
    [105, 18],
    [205, 55],
  ]);
  // A single value has no span to scale by, so it goes to the centre both ways.
  expect(at([70], 210)).toEqual([[105, 55]]);
});

test('a long strip keeps today in sight', () => {
  const strip = Array.from({ length: 90 }, (_, at) => ({ day: at + 1, done: 0, total: 1 }));
  const days = (current: number) => cellsAround(strip, current).map(({ day }) => day);
  // The strip holds on to its first day at the start and its last at the end. In between it is cut
  // from 90 cells to 40, with the current day among them.
  expect([days(1)[0], days(90).at(-1), days(45).length, days(45).includes(45)]).toEqual([1, 90, 40, true]);
});
