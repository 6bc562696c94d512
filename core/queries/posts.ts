import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { postThreadKey } from './keys';

export const fetchPost = (communityId: string, groupId: string, messageId: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}', {
      params: { path: { communityId, groupId, messageId } },
    }),
  );

/** One post, as its own page shows it. */
export const postThreadQuery = (communityId: string, groupId: string, messageId: string) =>
  queryOptions({
    queryKey: postThreadKey(groupId, messageId),
    queryFn: () => fetchPost(communityId, groupId, messageId),
  });

export const savePost = (id: string) => answerOf(api.POST('/v1/me/saves', { body: { kind: 'message', id } }));
