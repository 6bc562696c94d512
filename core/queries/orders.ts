import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** All that I have ordered, newest first. The combined read serves the first page only in exactly this form. */
export const purchaseOrdersQuery = ({ invoiced } = { invoiced: false }) =>
  infiniteQueryOptions({
    queryKey: typedKey('me', 'orders', 'all', { invoiced }),
    queryFn: ({ pageParam: before }) => {
      const query = { limit: 50, hideAbandoned: true, invoiced: invoiced || undefined, before };
      return answerOf(api.GET('/v1/me/orders', { params: { query } }));
    },
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ nextBefore }) => nextBefore ?? undefined,
  });

export const ordersCountQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'orders', 'count'),
    queryFn: () => answerOf(api.GET('/v1/me/orders/count', { params: { query: { hideAbandoned: true } } })),
  });

const LATEST = 30;

/** What I bought in a community, also after leaving it. */
export const myOrdersFromQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('me', 'orders', 'from', communityId),
    queryFn: async () => {
      const query = { limit: LATEST, hideAbandoned: true, communityId };
      return (await answerOf(api.GET('/v1/me/orders', { params: { query } }))).orders;
    },
  });
