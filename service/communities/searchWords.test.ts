import { isFound } from './searchWords';

test.each([
  ['rivers', true],
  ['Meera river', true],
  ['फिटनेस', true],
  ['दौड़', true],
  ['godavari dawn', true],
  ['awn', false],
  ['खाना', false],
  ['Meera cooking', false],
])('"%s" finds the runners: %s', (typed, found) => {
  const runners = {
    names: ['Riverside Runners', 'riverside', 'Meera Joshi'],
    description: 'We run along the Godavari at dawn.',
    niche: 'fitness',
  } as const;
  expect(isFound(typed, { ...runners, names: [...runners.names] })).toBe(found);
});
