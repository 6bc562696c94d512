/*
 * Checks that two matching days are found from the start day on, and that no codes, another date
 * format or an impossible date give an empty list.
 */
import { firstClasses } from './firstClasses';

test.each([
  ['2026-03-02', ['MO', 'TH'], ['Mon 2 Mar', 'Thu 5 Mar']],
  ['2026-03-02', ['SU'], ['Sun 8 Mar', 'Sun 15 Mar']],
  ['2026-03-02', [], []],
  ['2026/03/02', ['MO'], []],
  ['2026-13-45', ['MO', 'XX'], []],
])('from %s on %j', (start, codes, days) =>
  expect(firstClasses(start, codes, '18', 'en-IN').map(({ day }) => day)).toEqual(days),
);

test('a class time without minutes is a full hour', () =>
  expect(firstClasses('2026-03-02', ['MO'], '18', 'en-IN')[0]?.time).toMatch(/^6:00\spm$/));
