import { useInfiniteQuery, useQuery } from '@tanstack/react-query';

import { ApiError } from '@/core/api/ApiError';
import { groupFeedQuery } from '@/core/queries/groupFeed';
import { groupsQuery } from '@/core/queries/groups';
import { useChatMe } from '@/features/posts/writing/useChatMe';

/**
 * Where somebody gets into a group who is not in it: to its payment when that is what they came for, else to its way
 * in once the chat was refused. The list alone may be older than a purchase: until then it is undefined. Null for whoever
 * is in.
 */
export function useWayIn(communityId: string, groupId: string, buy: boolean) {
  const { isStaff } = useChatMe(communityId);
  const groups = useQuery(groupsQuery(communityId));
  const group = groups.data?.find(({ id }) => id === groupId);
  const isOut = !!groups.data && group?.membership !== 'active' && !isStaff;
  // Whoever is taken out while the chat is open has an old copy on screen: it is read again, and refused.
  const feed = useInfiniteQuery({
    ...groupFeedQuery(communityId, groupId),
    staleTime: 0,
    enabled: ({ state }) => isOut && state.status !== 'error',
  });
  // One that is on show to its members alone says so in its place.
  if (!isOut || !group) return null;
  if (buy && group.productId) return `/(app)/buy/${group.productId}?communityId=${communityId}`;
  // Both may still tell what was true before a purchase.
  const isBeingRead = groups.isFetching || feed.isFetching;
  const isRefused = !isBeingRead && feed.error instanceof ApiError && feed.error.status === 403;
  return isRefused ? `/(app)/community/${communityId}/groups/${groupId}/join` : undefined;
}
