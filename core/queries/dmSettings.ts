import { queryOptions } from '@tanstack/react-query';

import { typedKey } from '@/core/cache/typedKey';
import { answerOf } from '../api/answerOf';
import { api } from '../api/api';

/** What writing to a community's creator costs, read without opening the chat. */
export const dmSettingsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'dm', 'settings'),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/dm/settings', { params: { path: { communityId } } })),
    staleTime: 60_000,
  });
