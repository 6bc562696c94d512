import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useState } from 'react';

import { LANE_MOST, workInboxQuery } from '@/core/queries/work';

const AT_ONCE = 200;

/** The lane of done work has its newest alone: the others come when they are asked for. */
export function useOlderWork(communityId: string) {
  const [most, setMost] = useState(LANE_MOST);
  const done = useQuery({
    ...workInboxQuery(communityId, 'done', most),
    enabled: most > LANE_MOST,
    placeholderData: keepPreviousData,
  });
  const { data, error, isPlaceholderData, refetch } = done;
  const requests = data?.requests ?? [];
  return {
    requests,
    error: data ? null : error,
    refetch,
    isLoading: isPlaceholderData,
    hasMore: isPlaceholderData || requests.length >= most,
    readMore: () => setMost(most + AT_ONCE),
  };
}
