import { useInfiniteQuery } from '@tanstack/react-query';

import { shouldRetry } from '@/core/cache/retry';
import { useIsOutsider } from '@/core/communities/useMyCommunities';
import { groupFeedQuery } from '@/core/queries/groupFeed';

/** Whether a chat is closed to someone who has no part in its community, perhaps since a moment ago. */
export function useIsShutOut(communityId: string, groupId: string) {
  const isOutsider = useIsOutsider(communityId);
  const feed = { ...groupFeedQuery(communityId, groupId), staleTime: 0, enabled: isOutsider };
  const { error } = useInfiniteQuery(feed);
  return isOutsider && error !== null && !shouldRetry(0, error);
}
