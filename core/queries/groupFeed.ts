import { infiniteQueryOptions } from '@tanstack/react-query';

import { api, toApiError } from '@/core/api/api';

import { feedKey } from './keys';

/** A page of a group's feed; without `before` the newest one. */
export async function fetchFeedPage(communityId: string, groupId: string, before?: string) {
  const { data, error, response } = await api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', {
    params: { path: { communityId, groupId }, query: { limit: 30, before } },
  });
  if (!data) throw toApiError(response.status, error);
  return data;
}

export const groupFeedQuery = (communityId: string, groupId: string) =>
  infiniteQueryOptions({
    queryKey: feedKey(groupId),
    queryFn: ({ pageParam }) => fetchFeedPage(communityId, groupId, pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: (page) => page.nextBefore ?? undefined,
  });
