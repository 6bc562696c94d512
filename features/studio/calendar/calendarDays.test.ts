/*
 * Pins down the calendar's day arithmetic: which entries span days, how bars share lanes, how
 * ranges are written and which day a move selects. Moments are built from local time, so the
 * results do not hang on the time zone of the machine.
 */
import {
  addDays,
  covers,
  dayOf,
  daysLabel,
  dayToSelect,
  isSpan,
  laneMap,
  spanOf,
  weekOf,
} from './calendarDays';

/**
 * Months count from zero, so the default 9 is October and 8 is September.
 */
const local = (day: number, hour = 0, minute = 0, month = 9) =>
  new Date(2025, month, day, hour, minute).toISOString();
const entry = (id: string, at: string, endsAt: string | null) => ({ id, at, endsAt });

test.each([
  ['within a day', local(3, 10), local(3, 23, 59), false],
  ['until midnight', local(3, 10), local(4), false],
  ['a minute longer', local(3, 10), local(4, 0, 1), true],
  ['that ends before it begins', local(3, 10), local(1), false],
  ['without an end', local(3, 10), null, false],
])('an entry %s', (_, at, endsAt, span) => expect(isSpan({ at, endsAt })).toBe(span));

test('bars that meet on a day lie in different lanes, and a free lane is taken again', () => {
  const until = (day: number) => local(day, 18);
  const entries = [
    entry('c', local(6), until(8)),
    entry('one day', local(5), until(5)),
    entry('b', local(5), until(7)),
    entry('a', local(3), until(5)),
  ];
  // Bar a holds lane 0 through the 5th. Bar b begins that same day and needs lane 1, while c
  // begins on the 6th and takes lane 0 again. The entry of one day gets no lane.
  expect([...laneMap(entries)]).toEqual([
    ['a', 0],
    ['b', 1],
    ['c', 0],
  ]);
  // With equal beginnings the id decides the order, whatever the order of the input.
  const together = ['w', 'z', 'x', 'y'].map((id) => entry(id, local(3), until(5)));
  expect(Object.fromEntries(laneMap(together))).toEqual({ w: 0, x: 1, y: 2, z: 3 });
});

test('days are named with one month or with both', () => {
  const label = (at: string, endsAt: string) => {
    const { first, last } = spanOf({ at, endsAt });
    return daysLabel(first, last);
  };
  expect(label(local(3), local(5, 12))).toBe('3–5 Oct');
  expect(label(local(28, 0, 0, 8), local(3, 12))).toBe('28 Sep – 3 Oct');
  expect(covers({ at: local(3), endsAt: local(5, 12) }, dayOf(local(5)))).toBe(true);
});

test('a week begins on Monday; moving to it selects today, or else its first day', () => {
  const sunday = dayOf(local(5));
  const monday = weekOf(sunday);
  expect(monday).toBe(dayOf(local(29, 0, 0, 8)));
  expect(dayToSelect(monday, addDays(monday, 7), sunday)).toBe(sunday);
  const next = addDays(monday, 7);
  expect(dayToSelect(next, addDays(next, 7), sunday)).toBe(next);
});
