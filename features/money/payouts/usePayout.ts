import { queryOptions, useInfiniteQuery } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { useAllPages } from '@/core/cache/useAllPages';
import { myPayoutsQuery } from '@/core/queries/earnings';

import { sentAgainOn } from './sentAgain';

export const payoutStatementQuery = (payoutId: string) =>
  queryOptions({
    queryKey: typedKey('me', 'payouts', payoutId, 'statement'),
    queryFn: () =>
      answerOf(api.GET('/v1/me/payouts/{payoutId}/statement', { params: { path: { payoutId } } })),
  });

/** All pages of my payouts that are read by now; `all` goes on to the last one. */
export function usePayouts(all: boolean) {
  const query = useInfiniteQuery(myPayoutsQuery());
  useAllPages(query, all);
  return { query, payouts: query.data?.pages.flatMap((page) => page.payouts) ?? [] };
}

/** One of my payouts, however old: pages are read until it is there. */
export function usePayout(payoutId: string) {
  const seen = useInfiniteQuery(myPayoutsQuery()).data?.pages.flatMap((page) => page.payouts) ?? [];
  const isSeen = seen.some(({ id }) => id === payoutId);
  const { query, payouts } = usePayouts(!isSeen);
  const payout = payouts.find(({ id }) => id === payoutId);
  // The newest come first, so whatever was sent later has been read by now.
  return {
    payout,
    payouts,
    sentAgain: payout ? sentAgainOn(payout, payouts) : null,
    query,
    isMissing: !payout && query.isSuccess && !query.hasNextPage && !query.isFetching,
  };
}
