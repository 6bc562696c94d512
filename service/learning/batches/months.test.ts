/** @jest-environment node */
import { firstMonth, isOverOn } from './months';

const begun = { startsOn: '2026-02-20', endsOn: null, weeks: null };

test.each([
  ['2026-03-10', begun, '2026-04', true],
  ['2026-03-01', begun, '2026-03', false],
  ['2026-03-10', { ...begun, weeks: 5 }, '2026-03', false],
  ['2026-03-10', { ...begun, startsOn: '2026-05-20' }, '2026-05', false],
])('on %s the first fee of %j is for %s', (today, batch, month, coversRest) => {
  jest.useFakeTimers({ now: Date.parse(`${today}T12:00:00+05:30`) });
  expect(firstMonth(batch)).toEqual({ month, coversRest });
  jest.useRealTimers();
});

test('a batch of so many weeks ends without a date', () => {
  const dates = ['2026-03-05', '2026-03-06'];
  expect(dates.map((date) => isOverOn({ ...begun, weeks: 2 }, date))).toEqual([false, true]);
});
