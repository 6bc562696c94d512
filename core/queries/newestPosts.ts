import { queryOptions } from '@tanstack/react-query';

import type { GroupFeedPage, MessageKind } from '@/contract/groupMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

import { feedKey } from './keys';

/** With `kinds`, the newest of these: where many chat, a recipe of yesterday stands far down. */
export const fetchNewestPosts = (
  communityId: string,
  groupId: string,
  limit: number,
  kinds: readonly MessageKind[] = [],
  before?: string,
) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', {
      params: {
        path: { communityId, groupId },
        query: { limit, ...(kinds.length > 0 && { kinds: kinds.join(',') }), ...(before && { before }) },
      },
    }),
  );

/**
 * A group's newest posts, for whoever picks some of them with `select`. They stand below the feed, so that a post
 * that is changed or removed there is changed or removed here.
 */
export const newestPostsQuery = (
  communityId: string,
  groupId: string,
  limit: 50 | 100,
  kinds: readonly MessageKind[] = [],
) =>
  queryOptions({
    queryKey: typedKey<GroupFeedPage>(feedKey(groupId), 'newest', limit, ...kinds),
    queryFn: () => fetchNewestPosts(communityId, groupId, limit, kinds),
    staleTime: 60_000,
  });
