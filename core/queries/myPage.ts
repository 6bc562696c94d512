import { queryOptions } from '@tanstack/react-query';

import type { ProfileChange } from '@/contract/profile';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** Answers the whole page as it is now. */
export const patchProfile = (change: ProfileChange) =>
  answerOf(api.PATCH('/v1/me/profile', { body: change }));

export const pageStatsQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'profile', 'stats'),
    queryFn: () => answerOf(api.GET('/v1/me/page/stats')),
  });

const FREE_FOR_MS = 30_000;

/** Whether I can have this address now; no answer counts as no, until the next time somebody asks. */
export const handleFreeQuery = (handle: string) =>
  queryOptions({
    queryKey: typedKey('me', 'profile', 'handle', handle),
    queryFn: async () => {
      const path = { handle };
      const answer = await api
        .GET('/v1/me/profile/handle/{handle}/availability', { params: { path } })
        .catch(() => null);
      return answer?.data?.available ?? false;
    },
    staleTime: ({ state }) => (state.data ? FREE_FOR_MS : 0),
    enabled: handle.length > 0,
  });
