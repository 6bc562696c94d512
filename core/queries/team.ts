/*
 * Reads who holds a role in a community and caches the bare list from the answer's `grants` field,
 * in the order in which it arrives.
 */
import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** Who runs a community, its creator first. */
export const teamQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'team'),
    queryFn: async () => {
      const path = { communityId };
      return (await answerOf(api.GET('/v1/communities/{communityId}/team', { params: { path } }))).grants;
    },
  });
