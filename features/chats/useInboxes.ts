import { useQueries, useQueryClient, type UseQueryResult } from '@tanstack/react-query';

import { useShared } from '@/core/cache/useShared';
import { type fetchInboxPage, paidWaitingQuery } from '@/core/queries/inbox';
import { inboxTotalsKey } from '@/core/queries/keys';
import { usePagedInbox } from '@/features/inbox/list/usePagedInbox';

import type { ChatsChoice } from './list/chatEntries';
import { paidSum } from './paid/paidSum';
import { FIRST_PAGE, joinThreads, useCreatorInbox } from './useCreatorInbox';

const pagesOf = (reads: UseQueryResult<Awaited<ReturnType<typeof fetchInboxPage>>>[]) =>
  reads.map(({ data }) => data);

/** Paid questions have a list of their own, and groups are all there. */
const narrows = ({ view, filter, communityId }: ChatsChoice) =>
  view === 'chats' && filter !== 'paid' && (filter !== 'all' || communityId !== null);

/** The inboxes that I run as one list, with all that is paid for in them. */
export function useInboxes(communities: readonly { id: string }[], choice: ChatsChoice) {
  const client = useQueryClient();
  const first = useCreatorInbox(communities);
  const long = useShared(first.firstPage.filter(({ full }) => full).map(({ communityId }) => communityId));
  // Read from the start: the first page moves with every message, and a cursor behind it would leave a gap.
  const older = usePagedInbox(
    long.map((communityId) => ({ communityId, from: '0' })),
    'members',
    'recent',
    { limit: 2 * FIRST_PAGE, live: first.threads },
  );
  // What a chip asks for may lie far down in a long inbox, where the platform finds it.
  const asked = narrows(choice) ? long.filter((id) => !choice.communityId || id === choice.communityId) : [];
  const chosen = usePagedInbox(
    asked.map((communityId) => ({ communityId, from: '0' })),
    choice.filter === 'all' ? 'members' : choice.filter,
    'recent',
    { auto: true, limit: 2 * FIRST_PAGE, live: first.threads },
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
    threads: joinThreads(first.threads, ...pressing.map((page) => page?.rows ?? []), chosen.rows, older.rows),
    totals,
    older,
    chosen,
    loading: first.loading,
    error: first.error,
    outdated: first.outdated,
  };
}
