import { examChoices } from './examChoices';

const told = (values: string[], school?: number) =>
  examChoices(
    values,
    school === undefined ? undefined : { answered: 10, values: [{ value: 'school', count: school }] },
    2027,
  ).map(({ value, stage, most }) => [value, stage, most && 'most'].filter(Boolean).join(' '));

test('the members’ exam comes first, and is "most" only with more than half of them', () => {
  expect(told(['railways', 'school'])).toEqual(['railways', 'school']);
  expect(told(['railways', 'school'], 5)).toEqual(['school', 'railways']);
  expect(told(['railways', 'school'], 6)).toEqual(['school most', 'railways']);
});

test('an exam in stages gives a choice for each, the first alone marked, and may be cut in the middle', () => {
  const summary = { answered: 1, values: [{ value: 'ssc', count: 1 }] };
  const choices = examChoices(['school', 'bank', 'upsc', 'ssc'], summary, 2027);
  expect(choices.filter(({ most }) => most)).toEqual([
    { value: 'ssc', stage: 'tier1', year: 2027, most: true },
  ]);
  expect(choices.filter(({ value }) => value === 'upsc')).toHaveLength(1);
});
