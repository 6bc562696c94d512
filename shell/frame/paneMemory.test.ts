/*
 * Walks a pane through details named by single letters and checks which keys it keeps and which
 * way it went last.
 */
import { firstPane, paneAfter } from './paneMemory';

const walk = (path: string) => path.slice(1).split('').reduce(paneAfter, firstPane(path[0]!));

// Going back to A drops B and C, a repeated B changes nothing, and a ninth key pushes out the
// oldest.
test.each([
  ['ABCA', 'A', -1],
  ['ABB', 'AB', 1],
  ['ABCDEFGHI', 'BCDEFGHI', 1],
])('after %s a pane remembers %s', (path, keys, direction) =>
  expect(walk(path)).toEqual({ keys: [...keys], direction }),
);
