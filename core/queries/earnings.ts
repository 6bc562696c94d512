import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** What I have earned in one community, or in all of mine. */
export const earningsQuery = (communityId?: string) =>
  queryOptions({
    queryKey: typedKey('me', 'earnings', communityId ?? 'all'),
    queryFn: () => answerOf(api.GET('/v1/me/earnings', { params: { query: { communityId } } })),
  });
