import type { QueryClient } from '@tanstack/react-query';

import { screenReads } from '@/core/api/screenReads';
import { useConnectivity } from '@/device/connectivity';

/**
 * What is read again because something happened, or because the network was away, must not be answered from a
 * combined answer that is older than that.
 */
export function readAgainAfresh(client: QueryClient) {
  const invalidate = client.invalidateQueries.bind(client);
  client.invalidateQueries = (filters, options) => {
    screenReads.dropBegun();
    return invalidate(filters, options);
  };
  useConnectivity.subscribe(({ offline }) => {
    if (offline) screenReads.dropBegun();
  });
}
