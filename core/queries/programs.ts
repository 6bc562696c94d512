import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const programsKey = (communityId: string) => typedKey('communities', communityId, 'programs');

export const programsQuery = (communityId: string) =>
  queryOptions({
    queryKey: programsKey(communityId),
    staleTime: 60_000,
    queryFn: async () => {
      const call = api.GET('/v1/communities/{communityId}/programs', { params: { path: { communityId } } });
      return (await answerOf(call)).programs;
    },
  });
