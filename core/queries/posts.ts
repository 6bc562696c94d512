import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { postThreadKey } from './keys';

/** One post, as its own page shows it. */
export const postThreadQuery = (communityId: string, groupId: string, messageId: string) =>
  queryOptions({
    queryKey: postThreadKey(groupId, messageId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}', {
          params: { path: { communityId, groupId, messageId } },
        }),
      ),
  });
