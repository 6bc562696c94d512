import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { commentsKey } from '@/core/queries/keys';

/** So many of the newest are read at first. */
export const COMMENTS_AT_FIRST = 100;

export const commentsQuery = (
  communityId: string,
  groupId: string,
  postId: string,
  limit = COMMENTS_AT_FIRST,
) =>
  queryOptions({
    queryKey: commentsKey(postId),
    // Live events reach them only while they are on screen.
    staleTime: 0,
    queryFn: async () => {
      const call = api.GET('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/comments', {
        params: { path: { communityId, groupId, messageId: postId }, query: { limit } },
      });
      return (await answerOf(call)).comments;
    },
  });
