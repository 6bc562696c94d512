import { queryOptions } from '@tanstack/react-query';

import type { GroupFeedPage } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

import { feedKey } from './keys';

export const fetchNewestPosts = (communityId: string, groupId: string, limit: number) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', {
      params: { path: { communityId, groupId }, query: { limit } },
    }),
  );

/**
 * A group's newest posts, for whoever picks some of them with `select`. They stand below the feed, so that a post
 * that is changed or removed there is changed or removed here.
 */
export const newestPostsQuery = (communityId: string, groupId: string, limit: 50 | 100) =>
  queryOptions({
    queryKey: typedKey<GroupFeedPage>(feedKey(groupId), 'newest', limit),
    queryFn: () => fetchNewestPosts(communityId, groupId, limit),
    staleTime: 60_000,
  });
