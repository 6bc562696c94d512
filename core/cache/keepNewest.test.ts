import { keepNewest } from './keepNewest';

const items = (...times: (number | undefined)[]) =>
  times.map((dataUpdatedAt) => ({ state: { dataUpdatedAt } }));

test.each([
  ['everything that just fits', items(1, 2), ['123', '12345'], [0, 1]],
  ['the newest first, in the old order', items(1, 3, 2), ['1234', '1234', '1234'], [1, 2]],
  ['the small ones around one that is too large', items(1, 2, 3), ['12', '12345678901', '12'], [0, 2]],
  ['the first of equal age; no time is the oldest', items(undefined, 5, 5), ['1234', '12345', '12345'], [1]],
])('keeps %s', (_, given, texts, kept) => {
  expect(keepNewest(given, texts, 10)).toEqual(kept);
});
