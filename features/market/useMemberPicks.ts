import { queryOptions, useQuery } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

export const memberPicksQuery = (communityId: string, groupId?: string) =>
  queryOptions({
    queryKey: ['communities', communityId, 'market', 'picks', groupId ?? 'all'],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/market/picks', {
          params: { path: { communityId }, query: { groupId } },
        }),
      ),
  });

/** What the creator recommends, in one group or in all. */
export const useMemberPicks = (communityId: string, groupId?: string, enabled = true) =>
  useQuery({ ...memberPicksQuery(communityId, groupId), enabled });
