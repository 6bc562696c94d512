import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** What the creator recommends, in one group or in all. */
export const memberPicksQuery = (communityId: string, groupId?: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'market', 'picks', groupId ?? 'all'),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/market/picks', {
          params: { path: { communityId }, query: { groupId } },
        }),
      ),
  });
