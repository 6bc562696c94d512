import { isFound, isFoundByEar } from './searchWords';

const runners = {
  names: ['Riverside Runners', 'riverside', 'Meera Joshi'],
  description: 'We run along the Godavari at dawn, for fun.',
  niche: 'fitness' as const,
};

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
  expect(isFound(typed, runners)).toBe(found);
});

test.each([
  ['runing', true],
  ['रनिंग', true],
  ['मीरा', true],
  ['kasrat', true],
  ['godawari', true],
  ['running coach', true],
  ['khana', false],
  ['late for nothing', false],
  ['cooking', false],
])('"%s", written by ear, finds the runners: %s', (typed, found) => {
  expect(isFoundByEar(typed, runners)).toBe(found);
});
