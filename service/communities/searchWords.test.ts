import { isFound, isFoundByEar } from './searchWords';

const runners = {
  names: ['Riverside Runners', 'riverside', 'Meera Joshi'],
  topic: 'fitness gym दौड़',
  description: 'We run along the Godavari at dawn, for fun.',
};

test.each([
  ['rivers', true],
  ['Meera river', true],
  ['दौड़', true],
  ['rivers joshis', true],
  ['at', true],
  ['go', false],
  ['godavari dawn', true],
  ['awn', false],
  ['खाना', false],
  ['Meera cooking', false],
])('"%s" finds the runners: %s', (typed, found) => {
  expect(isFound(typed, runners)).toBe(found);
});

test.each([
  ['runers', true],
  ['रनर्स', true],
  ['मीरा', true],
  ['godawari', true],
  ['runners coach', true],
  ['daud', true],
  ['khana', false],
  ['late for nothing', false],
  ['cooking', false],
])('"%s", written by ear, finds the runners: %s', (typed, found) => {
  expect(isFoundByEar(typed, runners)).toBe(found);
});

test('short names are found by ear, too', () => {
  expect(isFoundByEar('आशा', { names: ['Asha Rao'], description: null })).toBe(true);
});
