import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';

import type { OrderStatus } from '@/contract/orders';
import type { SubscriptionStatus } from '@/contract/subscriptions';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { typedKey } from '@/core/cache/typedKey';

/** Everything that was ordered in a community, newest first. */
export const ordersQuery = (communityId: string, status: OrderStatus | 'all') =>
  infiniteQueryOptions({
    queryKey: typedKey('communities', communityId, 'orders', status),
    queryFn({ pageParam: before }) {
      const query = { limit: 50, status: status === 'all' ? undefined : status, before };
      return answerOf(
        api.GET('/v1/communities/{communityId}/orders', { params: { path: { communityId }, query } }),
      );
    },
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ nextBefore }) => nextBefore ?? undefined,
  });

/** How the plans stand that members pay for, or will. */
export const SUBSCRIBER_STATUSES = [
  'active',
  'trialing',
  'past_due',
  'grace',
  'paused',
] as const satisfies SubscriptionStatus[];

/** The plans of a community's members, in the order of their statuses. */
export const renewalsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'subscriptions', 'renewals'),
    async queryFn() {
      const lists = await Promise.all(
        SUBSCRIBER_STATUSES.map((status) =>
          answerOf(
            api.GET('/v1/communities/{communityId}/subscriptions', {
              params: { path: { communityId }, query: { status } },
            }),
          ),
        ),
      );
      return lists.flatMap(({ subscriptions }) => subscriptions);
    },
  });

/** What plans billed elsewhere open here. Null until it is set up; a missing right is an error. */
export const integrationQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'integrations', 'plan-mapping'),
    async queryFn() {
      const path = '/v1/communities/{communityId}/integrations/subscription-api';
      try {
        return await answerOf(api.GET(path, { params: { path: { communityId } } }));
      } catch (error) {
        if (error instanceof ApiError && error.status === 404) return null;
        throw error;
      }
    },
  });
