import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** Which AI features are on for this account, and the person's own choices. */
export const myAiQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'ai'),
    queryFn: () => answerOf(api.GET('/v1/me/ai')),
    staleTime: 60_000,
  });

export const communityAiKey = (communityId: string) => ['community', communityId, 'ai'] as const;

export const communityAiQuery = (communityId: string) =>
  queryOptions({
    queryKey: communityAiKey(communityId),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/ai', { params: { path: { communityId } } })),
    staleTime: 30_000,
  });
