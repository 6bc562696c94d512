import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const liveListQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'live'),
    queryFn: async () => {
      const params = { path: { communityId } };
      return (await answerOf(api.GET('/v1/communities/{communityId}/live', { params }))).sessions;
    },
  });

export const liveSessionQuery = (sessionId: string) =>
  queryOptions({
    queryKey: ['live', sessionId],
    queryFn: () => answerOf(api.GET('/v1/live/{sessionId}', { params: { path: { sessionId } } })),
    // The host's answer holds the stream key.
    meta: { persist: false },
  });

export const liveCommentsQuery = (sessionId: string) =>
  queryOptions({
    queryKey: ['live', sessionId, 'comments'],
    queryFn: async () =>
      (await answerOf(api.GET('/v1/live/{sessionId}/comments', { params: { path: { sessionId } } })))
        .comments,
  });
