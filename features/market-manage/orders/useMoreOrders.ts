import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { OrderLane } from '@/contract/market';
import { manageOrdersQuery } from '@/core/queries/market';

const AT_ONCE = 200;

const useLane = (communityId: string, lane: OrderLane, most: number) =>
  useQuery({
    ...manageOrdersQuery(communityId, lane, most),
    enabled: most > 0,
    // More of the same lane: what is there stays meanwhile.
    placeholderData: (before, query) => (query?.queryKey.includes(lane) ? before : undefined),
  });

/**
 * Of one or two lanes, those orders that their first read leaves out: the newest of what is still to be done, the oldest
 * of all else. They come when they are asked for.
 */
export function useMoreOrders(communityId: string, [lane = 'new', other = lane]: readonly OrderLane[]) {
  const [asked, setAsked] = useState({ lane, most: 0 });
  const most = asked.lane === lane ? asked.most : 0;
  const [first, second] = [useLane(communityId, lane, most), useLane(communityId, other, most)];
  const reads = other === lane ? [first] : [first, second];
  return {
    orders: (most > 0 && reads.flatMap(({ data }) => data?.orders ?? [])) || [],
    error: reads.find(({ data, error }) => error && !data)?.error ?? null,
    refetch: () => Promise.all(reads.map((read) => read.refetch())),
    isLoading: most > 0 && reads.some(({ isFetching }) => isFetching),
    readMore: (shown: number) => setAsked({ lane, most: shown + AT_ONCE }),
  };
}
