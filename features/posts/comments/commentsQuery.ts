import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { commentsKey } from '@/core/queries/keys';

/** The platform gives no more at once, and has no further pages of comments. */
export const COMMENTS_MAX = 100;

export const commentsQuery = (communityId: string, groupId: string, postId: string) =>
  queryOptions({
    queryKey: commentsKey(postId),
    // Live events reach them only while they are on screen.
    staleTime: 0,
    queryFn: async () => {
      const call = api.GET('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/comments', {
        params: { path: { communityId, groupId, messageId: postId }, query: { limit: COMMENTS_MAX } },
      });
      return (await answerOf(call)).comments;
    },
  });
