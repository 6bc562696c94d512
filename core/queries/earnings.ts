import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';

import type { StatementWishes } from '@/contract/earnings';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** What I have earned in one community, or in all of mine. */
export const earningsQuery = (communityId?: string) =>
  queryOptions({
    queryKey: typedKey('me', 'earnings', communityId ?? 'all'),
    queryFn: () => answerOf(api.GET('/v1/me/earnings', { params: { query: { communityId } } })),
  });

/** Every movement of my money, newest first. */
export const earningsStatementQuery = ({ limit = 20, ...wishes }: StatementWishes) =>
  infiniteQueryOptions({
    queryKey: typedKey('me', 'earnings', 'statement', { ...wishes, limit }),
    queryFn: ({ pageParam: cursor }) =>
      answerOf(api.GET('/v1/me/earnings/statement', { params: { query: { ...wishes, limit, cursor } } })),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ nextCursor }) => nextCursor ?? undefined,
  });

/** The combined read of the studio serves the first page only in exactly this form. */
export const myPayoutsQuery = () =>
  infiniteQueryOptions({
    queryKey: typedKey('me', 'payouts'),
    queryFn: ({ pageParam: cursor }) =>
      answerOf(api.GET('/v1/me/payouts', { params: { query: { limit: 20, cursor } } })),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ nextCursor }) => nextCursor ?? undefined,
  });
