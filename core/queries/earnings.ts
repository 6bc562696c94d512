import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/** What I have earned in one community, or in all of mine. */
export const earningsQuery = (communityId?: string) =>
  queryOptions({
    queryKey: ['me', 'earnings', communityId ?? 'all'],
    queryFn: () => answerOf(api.GET('/v1/me/earnings', { params: { query: { communityId } } })),
  });
