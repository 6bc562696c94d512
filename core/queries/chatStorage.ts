import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { inboxStorageKey } from './keys';

/** How much of a community's room for chat media is in use. */
export const chatStorageQuery = (communityId: string) =>
  queryOptions({
    queryKey: inboxStorageKey(communityId),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/inbox/storage', { params: { path: { communityId } } })),
    staleTime: 60_000,
  });
