import type { QueryClient } from '@tanstack/react-query';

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
 * What is read again because something happened, or because the network was away, must not be answered from a
 * combined answer that is older than that.
 */
export function readAgainAfresh(client: QueryClient) {
  neverJoinEarlierReads(client);
  const invalidate = client.invalidateQueries.bind(client);
  client.invalidateQueries = (filters, options) => {
    screenReads.dropBegun();
    return invalidate(filters, options);
  };
  useConnectivity.subscribe(({ offline }) => {
    if (offline) screenReads.dropBegun();
  });
}
