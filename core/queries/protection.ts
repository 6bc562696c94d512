import { queryOptions } from '@tanstack/react-query';

import type { ContentProtection } from '@/contract/protection';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const protectionKey = (communityId: string) =>
  typedKey<ContentProtection>('communities', communityId, 'protection');

/** What members may do with the content of all groups. */
export const protectionQuery = (communityId: string) =>
  queryOptions({
    queryKey: protectionKey(communityId),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/protection', { params: { path: { communityId } } })),
  });
