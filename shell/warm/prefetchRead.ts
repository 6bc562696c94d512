import type { QueryClient, QueryKey } from '@tanstack/react-query';

/** The options of any query, paged or not. */
export interface AnyRead {
  queryKey: QueryKey;
  initialPageParam?: unknown;
}

/** Fetches a read ahead; of a paged one the first page. */
export function prefetchRead(
  client: QueryClient,
  read: AnyRead,
  options: { staleTime?: number; retry?: boolean } = {},
) {
  const all = { ...read, ...options };
  return 'initialPageParam' in all
    ? client.prefetchInfiniteQuery(all as Parameters<typeof client.prefetchInfiniteQuery>[0])
    : client.prefetchQuery(all as Parameters<typeof client.prefetchQuery>[0]);
}

/** The same, unless the cache has an answer or a screen waits for one. */
export async function prefetchAbsent(client: QueryClient, read?: AnyRead, options?: { retry?: boolean }) {
  if (!read) return;
  const query = client.getQueryCache().find({ queryKey: read.queryKey, exact: true });
  if (query?.state.data === undefined && !query?.getObserversCount())
    await prefetchRead(client, read, options);
}
