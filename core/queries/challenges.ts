import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const challengesKey = (communityId: string) => typedKey('communities', communityId, 'challenges');

export const challengesQuery = (communityId: string) =>
  queryOptions({
    queryKey: challengesKey(communityId),
    queryFn: async () => {
      const call = api.GET('/v1/communities/{communityId}/challenges', { params: { path: { communityId } } });
      return (await answerOf(call)).challenges;
    },
    staleTime: 60_000,
  });

export const challengeQuery = (communityId: string, challengeId: string) =>
  queryOptions({
    queryKey: [...challengesKey(communityId), challengeId],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/challenges/{challengeId}', {
          params: { path: { communityId, challengeId } },
        }),
      ),
    staleTime: 60_000,
  });
