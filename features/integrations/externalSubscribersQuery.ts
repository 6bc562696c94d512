import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const externalSubscribersQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'integrations', 'external-subscribers'),
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/external-subscribers', {
            params: { path: { communityId } },
          }),
        )
      ).subscribers,
    refetchOnMount: 'always',
  });
