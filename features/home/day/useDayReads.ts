import { platformTime } from '@/core/clock/platformTime';
import { useNow } from '@/kit/useNow';

interface Read {
  data: unknown;
  dataUpdatedAt: number;
  errorUpdateCount: number;
  isPaused: boolean;
  error: unknown;
  refetch: () => unknown;
}

/** How the reads of a day stand together. One that fails, or waits for the network, holds no other up. */
export function useDayReads(reads: readonly Read[]) {
  const now = useNow(60_000);
  const missing = reads.filter(({ data }) => data === undefined);
  // A failed read starts anew for each reader that comes: counted as loading, it would take that reader away again.
  const failed = missing.filter(({ errorUpdateCount, isPaused }) => errorUpdateCount > 0 || isPaused);
  return {
    // What an answer has just brought is not still to come.
    now: Math.max(now, ...reads.map(({ dataUpdatedAt }) => platformTime(dataUpdatedAt))),
    loading: missing.length > failed.length,
    failure: failed[0]
      ? { error: failed[0].error, retry: () => failed.forEach((read) => read.refetch()) }
      : null,
  };
}
