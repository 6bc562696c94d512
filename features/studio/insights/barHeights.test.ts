/*
 * Pins how bars scale: 1 beside 199 rounds to 1 percent and is raised to 4.
 */
import { barHeights } from './barHeights';

test.each([
  [[5], [100]],
  [[0], [4]],
  [
    [-50, 50, 100],
    [4, 50, 100],
  ],
  [
    [0, -3, 0],
    [4, 4, 4],
  ],
  [
    [1, 199],
    [4, 100],
  ],
])('weeks of %j are %j percent high', (nets, heights) => expect(barHeights(nets)).toEqual(heights));
