import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { topicCountsKey } from '@/core/queries/keys';

/** The topics of a group's chat, each with the number of its posts. */
export const topicCountsQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: topicCountsKey(groupId),
    queryFn: async () => {
      const call = api.GET('/v1/communities/{communityId}/groups/{groupId}/topic-counts', {
        params: { path: { communityId, groupId } },
      });
      return (await answerOf(call)).topics;
    },
    staleTime: 60_000,
  });
