import { Platform } from 'react-native';

import { ListCell } from './listCell';

/**
 * Browsers scroll by themselves; the list only has to bring the next rows in time, and has some in store. Filling
 * them for three frames at once takes a third less work than for each by itself.
 */
const THREE_FRAMES_MS = 48;

/** What all long lists tell the library. */
export const quickRows = {
  CellRendererComponent: ListCell,
  // Rows that wait to be filled anew are measured and kept up to date like the others.
  maxItemsInRecyclePool: 8,
  // A window full of rows at once, instead of two and two.
  overrideProps: { initialDrawBatchSize: 12 },
  scrollEventThrottle: Platform.OS === 'web' ? THREE_FRAMES_MS : 1,
  keyboardShouldPersistTaps: 'handled',
} as const;
