import type { InvalidateQueryFilters, Query, QueryClient } from '@tanstack/react-query';

import { screenReads } from '@/core/api/screenReads';
import { useConnectivity } from '@/device/connectivity';

/**
 * Whoever asks for a record as it stands now is not served by a read that began earlier: it may have passed a
 * write on its way, and would tell that nothing was sold, begun or made.
 */
function neverJoinEarlierReads(client: QueryClient) {
  const fetchQuery = client.fetchQuery.bind(client);
  client.fetchQuery = ((options: Parameters<typeof fetchQuery>[0]) => {
    if (options.staleTime !== 0) return fetchQuery(options);
    const filled = client.defaultQueryOptions(options as never) as typeof options;
    const query = client.getQueryCache().build(client, filled as never);
    // The package itself would hand on a first read. Whoever waits for that gets this answer.
    void query.cancel({ silent: true });
    return query.fetch(filled as never);
  }) as typeof client.fetchQuery;
}

/**
 * The package never begins a first read anew, nor one that no screen waits for. What happened while it was under way is
 * missing in its answer, which would pass for new: it is shown, and read once more.
 */
function readOvertakenAgain(client: QueryClient) {
  const cache = client.getQueryCache();
  const invalidate = client.invalidateQueries.bind(client);
  const overtaken = new WeakSet<Query>();
  cache.subscribe((event) => {
    if (event.type !== 'updated' || !overtaken.has(event.query)) return;
    const { action, query } = event;
    if (action.type !== 'fetch' && query.state.fetchStatus !== 'idle') return;
    overtaken.delete(query);
    // One that was stopped gives back what it had, as new as that was before.
    if (action.type === 'setState') query.invalidate();
    // What others now lay over the answer by hand would make it pass for new again.
    if (action.type === 'success')
      queueMicrotask(() => void invalidate({ queryKey: query.queryKey, exact: true }));
  });
  client.invalidateQueries = (
    filters?: InvalidateQueryFilters,
    options?: Parameters<typeof invalidate>[1],
  ) => {
    // Some are content with the read that is under way, or know that another one would be refused.
    const isEnough = options?.cancelRefetch === false || filters?.refetchType === 'none';
    for (const query of cache.findAll(filters)) {
      const { data, fetchStatus } = query.state;
      const isHandedOn = !query.isActive() || (data === undefined && !isEnough);
      if (fetchStatus !== 'idle' && isHandedOn) overtaken.add(query);
    }
    return invalidate(filters, options);
  };
}

/**
 * What is read again because something happened, or because the network was away, must not be answered from a
 * combined answer that is older than that.
 */
export function readAgainAfresh(client: QueryClient) {
  neverJoinEarlierReads(client);
  readOvertakenAgain(client);
  const invalidate = client.invalidateQueries.bind(client);
  client.invalidateQueries = (filters, options) => {
    screenReads.dropBegun();
    return invalidate(filters, options);
  };
  useConnectivity.subscribe(({ offline }) => {
    if (offline) screenReads.dropBegun();
  });
}
