import type { Test } from '@/contract/tests';

/** The next one of the same series that can be taken now. */
export const nextRankedTest = (tests: readonly Test[], { id, seriesProductId }: Test) =>
  tests.find(
    (test) =>
      test.id !== id &&
      test.kind === 'series' &&
      test.state === 'open' &&
      !test.attempted &&
      !test.locked &&
      test.seriesProductId === seriesProductId,
  );
