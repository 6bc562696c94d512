import { isSwipe, SWIPE_MAX, swipeOffset } from './swipe';

test.each([
  [12, 0, false],
  [13, 6, true],
  [13, 7, false],
  [13, -7, false],
  [-40, 0, false],
])('%d across and %d down: a swipe, %s', (dx, dy, swipes) => expect(isSwipe(dx, dy)).toBe(swipes));

test('a row follows the finger to the right only, and not without end', () => {
  expect([-30, 20, 400].map(swipeOffset)).toEqual([0, 20, SWIPE_MAX]);
});
