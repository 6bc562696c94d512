import { inOrder } from './MoveCsv';

test('of a list’s skipped lines, those to mend come before those that may stand', () => {
  const lines = ['twice', 'has_plan', 'over', 'bad_day'].map((reason, at) => ({ line: at + 2, reason }));
  expect(inOrder(lines).map(({ line }) => line)).toEqual([5, 3, 4, 2]);
});
