import { cssPoints } from './cssPoints';

test.each([
  [135, 100, 100, [0, 0, 1, 1]],
  [135, 200, 100, [0.125, -0.25, 0.875, 1.25]],
  [90, 200, 100, [0, 0.5, 1, 0.5]],
  [180, 70, 30, [0.5, 0, 0.5, 1]],
  [135, 0, 30, [0, 0, 1, 1]],
])('a gradient at %p degrees on %p by %p', (angle, width, height, wanted) => {
  const { start, end } = cssPoints(angle, width, height);
  [start.x, start.y, end.x, end.y].forEach((value, at) => expect(value).toBeCloseTo(wanted[at] ?? NaN));
});
