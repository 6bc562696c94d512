import { Platform } from 'react-native';

import { ListCell } from './listCell';

/**
 * Browsers scroll by themselves; the list only has to bring the next rows in time, and has some in store. Filling
 * them for two frames at once takes less work than for each by itself, and keeps each frame short.
 */
const TWO_FRAMES_MS = 32;

/** What all long lists tell the library. */
export const quickRows = {
  CellRendererComponent: ListCell,
  // Rows that wait to be filled anew are measured and kept up to date like the others.
  maxItemsInRecyclePool: 16,
  // A window full of rows at once, instead of two and two.
  overrideProps: { initialDrawBatchSize: 12 },
  scrollEventThrottle: Platform.OS === 'web' ? TWO_FRAMES_MS : 1,
  keyboardShouldPersistTaps: 'handled',
} as const;
