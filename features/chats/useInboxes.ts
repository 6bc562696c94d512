import { useQueries, useQueryClient, type UseQueryResult } from '@tanstack/react-query';

import { useShared } from '@/core/cache/useShared';
import { type fetchInboxPage, paidWaitingQuery } from '@/core/queries/inbox';
import { inboxTotalsKey } from '@/core/queries/keys';
import { usePagedInbox } from '@/features/inbox/list/usePagedInbox';

import { paidSum } from './paid/paidSum';
import { FIRST_PAGE, joinThreads, useCreatorInbox } from './useCreatorInbox';

const pagesOf = (reads: UseQueryResult<Awaited<ReturnType<typeof fetchInboxPage>>>[]) =>
  reads.map(({ data }) => data);

/** The inboxes that I run as one list, with all that is paid for in them. */
export function useInboxes(communities: readonly { id: string }[]) {
  const client = useQueryClient();
  const first = useCreatorInbox(communities);
  const long = useShared(first.firstPage.filter(({ full }) => full).map(({ communityId }) => communityId));
  // Read from the start: the first page moves with every message, and a cursor behind it would leave a gap.
  const older = usePagedInbox(
    long.map((communityId) => ({ communityId, from: '0' })),
    'members',
    'recent',
    { limit: 2 * FIRST_PAGE },
  );
  // The most pressing questions are the oldest, which a long inbox has pushed off its first page.
  const pressing = useQueries({ queries: long.map((id) => paidWaitingQuery(id)), combine: pagesOf });

  const short = paidSum(
    first.threads.filter(({ communityId }) => !long.includes(communityId)).map((one) => one.openPriority),
  );
  const totals = long
    .flatMap((id, at) => pressing[at]?.totals ?? client.getQueryData(inboxTotalsKey(id)) ?? [])
    .reduce((sum, one) => ({ open: sum.open + one.open, paidPaise: sum.paidPaise + one.paidPaise }), short);
  return {
    threads: joinThreads(first.threads, ...pressing.map((page) => page?.rows ?? []), older.rows),
    totals,
    older,
    loading: first.loading,
    error: first.error,
  };
}
