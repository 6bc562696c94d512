import { infiniteQueryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { feedKey } from './keys';

/** A page of a group's feed; without `before` the newest one. */
export const fetchFeedPage = (communityId: string, groupId: string, before?: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', {
      params: { path: { communityId, groupId }, query: { limit: 30, before } },
    }),
  );

export const groupFeedQuery = (communityId: string, groupId: string) =>
  infiniteQueryOptions({
    queryKey: feedKey(groupId),
    queryFn: ({ pageParam }) => fetchFeedPage(communityId, groupId, pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (page) => page.nextBefore ?? undefined,
  });
