import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { chatStorageKey } from './keys';

/** From this share of the room on, the creator is warned. */
export const ALMOST_FULL = 0.9;

/** How much of a community's room for chat media is in use. */
export const chatStorageQuery = (communityId: string) =>
  queryOptions({
    queryKey: chatStorageKey(communityId),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/inbox/storage', { params: { path: { communityId } } })),
    staleTime: 60_000,
  });
