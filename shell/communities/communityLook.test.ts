import { accentOf, toneOf } from './communityLook';

test('a name keeps its tone', () => {
  expect(['', 'a', 'ab', 'abc'].map(toneOf)).toEqual(['blue', 'teal', 'orange', 'blue']);
});

test('an unknown colour is blue', () => expect(accentOf('beige')).toBe(accentOf('blue')));
