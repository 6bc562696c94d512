import { useState } from 'react';

/** Pulling a page down reads it again. The wheel turns for that alone, not for reads in the background. */
export function usePull(...reads: (() => Promise<unknown>)[]) {
  const [refreshing, setRefreshing] = useState(false);
  function onRefresh() {
    setRefreshing(true);
    void Promise.allSettled(reads.map((read) => read())).then(() => setRefreshing(false));
  }
  return { refreshing, onRefresh };
}
