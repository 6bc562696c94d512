import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import type { OrderLane } from '@/contract/market';
import { manageOrdersQuery } from '@/core/queries/market';

const AT_ONCE = 200;

/** Of a lane where nothing is left to do the newest are read: the others come when they are asked for. */
export function useOlderOrders(communityId: string, lane: OrderLane) {
  const [asked, setAsked] = useState({ lane, most: 0 });
  const most = asked.lane === lane ? asked.most : 0;
  const { data, error, isFetching, refetch } = useQuery({
    ...manageOrdersQuery(communityId, lane, most),
    enabled: most > 0,
    // More of the same lane: what is there stays meanwhile.
    placeholderData: (before, query) => (query?.queryKey.includes(lane) ? before : undefined),
  });
  return {
    orders: (most > 0 && data?.orders) || [],
    error: data ? null : error,
    refetch,
    isLoading: most > 0 && isFetching,
    readMore: (shown: number) => setAsked({ lane, most: shown + AT_ONCE }),
  };
}
