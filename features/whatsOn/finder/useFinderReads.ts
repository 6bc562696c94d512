import { useInfiniteQuery, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';

import type { WhatsOnFilters } from '@/contract/whatsOn';
import { whatsOnKey } from '@/core/queries/whatsOn';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { isUnfiltered, mergePages, overviewQuery, whatsOnFeedQuery } from '@/core/queries/whatsOnFeed';

/** The reads behind the finder's list, for its filters. */
export function useFinderReads(filters: WhatsOnFilters, isSearching: boolean) {
  const client = useQueryClient();
  const isAllKinds = !isSearching && filters.type === 'all';
  // A narrowed list is short: it is shown whole, for two reads in place of eighteen.
  const wantsOverview = isAllKinds && isUnfiltered(filters);
  const feed = useInfiniteQuery(whatsOnFeedQuery(filters));
  const overview = useQuery({ ...overviewQuery(client, filters), enabled: wantsOverview });
  // The overview fails as a whole; the feed's own groups are shown then.
  const hasOverview = wantsOverview && (overview.data !== undefined || overview.errorUpdateCount === 0);
  const talk = useInfiniteQuery({
    ...whatsOnFeedQuery({ ...filters, type: 'talk' }),
    enabled: isAllKinds && !hasOverview,
  });
  // Whoever comes back reads it again: what they booked meanwhile is no longer offered to them.
  const readAgain = useEffectEvent(() => {
    if (!wantsOverview) return;
    const feeds = client.getQueryCache().findAll({ queryKey: [...whatsOnKey, 'feed'] });
    const hasNews = feeds.some(({ state }) => state.isInvalidated);
    void client.prefetchQuery({ ...overviewQuery(client, filters), ...(hasNews && { staleTime: 0 }) });
  });
  const isInSight = useScreenFocused();
  useEffect(() => {
    if (isInSight) readAgain();
  }, [isInSight]);
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    void client.invalidateQueries({ queryKey: whatsOnKey }).then(() => setRefreshing(false));
  };
  return {
    query: feed,
    answers: {
      feed: mergePages(feed.data),
      overview: hasOverview ? (overview.data ?? null) : undefined,
      talk: isAllKinds && !hasOverview && !talk.isError ? mergePages(talk.data) : undefined,
    },
    refresh,
    refreshing,
  };
}
