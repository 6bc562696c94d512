import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const myCredentialsQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'credentials'),
    queryFn: () => answerOf(api.GET('/v1/me/credentials')),
    staleTime: 30_000,
  });

/** Not below "communities": badges stay when a community's data is read again. */
export const communityBadgesQuery = (communityId: string) =>
  queryOptions({
    queryKey: ['community', communityId, 'credentials'],
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/credentials', { params: { path: { communityId } } })),
    staleTime: 300_000,
  });
