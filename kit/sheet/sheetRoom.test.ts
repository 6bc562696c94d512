/*
 * Checks the room left under a sheet's content, the limit on its height, and the answer to the
 * system's back.
 */
import { navRoom, scrollCap, sheetBack } from './sheetRoom';

// Padded: 48 + 16 - 34 = 30; with no inset the sum is negative and becomes 0.
test.each([
  [0, false, 0],
  [0, true, 0],
  [48, false, 48],
  [48, true, 30],
])('over an inset of %p, padded %p, the content ends %p higher', (inset, padded, room) =>
  expect(navRoom(inset, padded)).toBe(room),
);

// 800 × 0.82 - 27 - 24 = 605. In the last row 72 would be left, so the minimum of 120 holds.
test.each([
  [800, null, 605],
  [800, 90, 539],
  [150, null, 120],
])('in a window %p high with a footer of %p the content may be %p high', (windowHeight, footer, cap) =>
  expect(scrollCap({ windowHeight, footer, share: 0.82, inset: 24, padded: false })).toBeCloseTo(cap),
);

test('the system back never goes past a sheet', () => {
  const close = jest.fn();
  expect([sheetBack(true, close), sheetBack(false, close)]).toEqual([true, true]);
  expect(close).toHaveBeenCalledTimes(1);
});
