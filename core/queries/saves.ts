import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** Everything that the person has put aside. */
export const savesKey = typedKey('me', 'saves');

const readSaves = (limit: number, before?: string) =>
  answerOf(api.GET('/v1/me/saves', { params: { query: { limit, before } } }));

/** "12", or "50+" when there are more. The combined read of the Me tab serves exactly this page. */
export const savesCountQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'saves', 'count'),
    queryFn: async () => {
      const { items, nextBefore } = await readSaves(50);
      return `${items.length}${nextBefore ? '+' : ''}`;
    },
  });

export const savesQuery = () =>
  infiniteQueryOptions({
    queryKey: typedKey('me', 'saves', 'list'),
    queryFn: ({ pageParam }) => readSaves(30, pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ nextBefore }) => nextBefore ?? undefined,
  });
