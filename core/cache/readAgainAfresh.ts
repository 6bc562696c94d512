import type { Query, QueryClient, QueryFilters } from '@tanstack/react-query';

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
    return client
      .getQueryCache()
      .build(client, filled as never)
      .fetch(filled as never, { cancelRefetch: true });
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
    if (action.type === 'success' && action.manual) return;
    if (action.type !== 'success' && action.type !== 'fetch' && action.type !== 'error') return;
    overtaken.delete(query);
    if (action.type === 'success') void invalidate({ queryKey: query.queryKey, exact: true });
  });
  client.invalidateQueries = (filters?: QueryFilters, options?: Parameters<typeof invalidate>[1]) => {
    for (const query of cache.findAll(filters)) {
      const { data, fetchStatus } = query.state;
      if (fetchStatus !== 'idle' && (data === undefined || !query.isActive())) overtaken.add(query);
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
