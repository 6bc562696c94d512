import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

export const latestPostKey = (groupId: string) => ['groups', groupId, 'latest-post'] as const;

export const latestPostQuery = (communityId: string, groupId: string) =>
  queryOptions({
    queryKey: latestPostKey(groupId),
    queryFn: async () => {
      const params = { path: { communityId, groupId }, query: { limit: 1 } };
      const page = await answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/messages', { params }),
      );
      return page.messages[0] ?? null;
    },
    staleTime: 60_000,
  });
