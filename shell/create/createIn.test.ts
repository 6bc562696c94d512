/*
 * Pins down the defaults of the create menu: which community is offered first, how communities are
 * labelled, and when a plan for a day begins.
 */
import { createInLabels, defaultCreateIn, planAt } from './createIn';

const two = [{ id: 'a' }, { id: 'b' }];

test.each([
  [two, 'b', 'a', 'b'],
  [two, 'x', 'b', 'b'],
  [two, 'x', 'y', 'a'],
  [[], null, 'y', 'y'],
  [[], null, null, null],
])('of %j, with %p picked and %p in sight, %p is offered first', (list, picked, current, first) =>
  expect(defaultCreateIn(list, picked, current)).toBe(first),
);

test('only communities of the same name show their handles', () => {
  const labels = createInLabels([
    { id: 'a', name: 'Runners', handle: 'riverside' },
    { id: 'b', name: 'Runners', handle: '' },
    { id: 'c', name: 'Tadka', handle: 'tadka' },
  ]);
  expect([...labels.values()]).toEqual(['Runners · @riverside', 'Runners', 'Tadka']);
});

/**
 * Months count from zero, so 2 is March.
 */
const at = (day: number, hour = 0, minute = 0) => new Date(2026, 2, day, hour, minute);

// At 10:50 the next full hour is ten minutes off and stands; at 10:56 it is four, under the
// five-minute minimum, so 12:00 follows.
test.each([
  [at(10), at(9, 23, 30), '2026-03-10 09:00'],
  [at(9), at(9, 10, 56), '2026-03-09 12:00'],
  [at(9), at(9, 10, 50), '2026-03-09 11:00'],
  [at(9), at(9, 23, 30), '2026-03-10 00:00'],
  [at(9), at(9, 7), '2026-03-09 08:00'],
  [at(2), at(9, 7), '2026-03-09 08:00'],
])('a plan for %s made at %s begins at %s', (day, now, time) => expect(planAt(day, now)).toBe(time));
