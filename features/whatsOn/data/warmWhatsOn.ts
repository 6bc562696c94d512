/*
 * Fills the query cache ahead of a visit, with the unfiltered feed, overview and preferences, or
 * with a single item.
 */
import type { QueryClient } from '@tanstack/react-query';

import { itemQuery, prefsQuery } from '@/core/queries/whatsOn';
import { mergePages, NO_WHATS_ON_FILTERS, overviewQuery, whatsOnFeedQuery } from '@/core/queries/whatsOnFeed';

export const warmWhatsOn = (client: QueryClient) =>
  Promise.all([
    client.prefetchQuery(prefsQuery()),
    client.prefetchInfiniteQuery(whatsOnFeedQuery(NO_WHATS_ON_FILTERS)),
    client.prefetchQuery(overviewQuery(client, NO_WHATS_ON_FILTERS)),
  ]);

/**
 * A disabled query is skipped here, because prefetching would run it regardless. An answer younger
 * than a minute is not fetched again.
 */
export async function warmItem(client: QueryClient, key: string) {
  const query = itemQuery(key);
  if (query.enabled) await client.prefetchQuery({ ...query, staleTime: 60_000 });
}

/**
 * Reads the feed from the cache alone, so it does nothing until that feed has been loaded. Cards
 * whose key starts with "talk" are passed over.
 */
export async function warmFirstWhatsOnItem(client: QueryClient) {
  const feed = mergePages(client.getQueryData(whatsOnFeedQuery(NO_WHATS_ON_FILTERS).queryKey));
  const first = feed?.groups.flatMap(({ items }) => items).find(({ key }) => !key.startsWith('talk'));
  if (first) await warmItem(client, first.key);
}
