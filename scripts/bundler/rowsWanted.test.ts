import { ConsecutiveNumbers } from '@shopify/flash-list/dist/recyclerview/helpers/ConsecutiveNumbers';

import { RVEngagedIndicesTrackerImpl } from './rowsWanted';

/** Rows of 100 in a window of 500, with none drawn beyond it. */
function listOf(count: number) {
  return {
    isHorizontal: () => false,
    getWindowsSize: () => ({ width: 100, height: 500 }),
    getLayoutSize: () => ({ width: 100, height: count * 100 }),
    getLayoutCount: () => count,
    getVisibleLayouts: (from: number, to: number) =>
      new ConsecutiveNumbers(Math.floor(from / 100), Math.min(count, Math.ceil(to / 100)) - 1),
  };
}

test.each([
  ['a row that only leaves stays', 200, 20, 150, undefined],
  ['a row that comes is drawn, and those that left go', 250, 20, 150, [2, 7]],
  ['a list that got shorter asks for none that is gone', 150, 6, 150, [1, 5]],
])('%s', (_, offset, count, before, drawn) => {
  const tracker = new RVEngagedIndicesTrackerImpl();
  Object.assign(tracker, { drawDistance: 0, enableOffsetProjection: false });
  tracker.updateScrollOffset(before, null, listOf(20));
  const wanted = tracker.updateScrollOffset(offset, null, listOf(count));
  expect(wanted && [wanted.startIndex, wanted.endIndex]).toEqual(drawn);
});
