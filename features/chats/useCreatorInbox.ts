import { queryOptions, useQueries, type UseQueryResult } from '@tanstack/react-query';

import type { InboxThreadItem } from '@/contract/directMessage';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { inboxListKey, inboxTotalsKey } from '@/core/queries/keys';
import { useFallbackPoll } from '@/core/realtime/polling';

export const FIRST_PAGE = 50;

/** With anything but the limit in its address, the tab's combined read would not answer it. */
const firstPageQuery = (communityId: string) =>
  queryOptions({
    queryKey: inboxListKey(communityId),
    queryFn: async ({ client }) => {
      const params = { path: { communityId }, query: { limit: FIRST_PAGE } };
      const page = await answerOf(api.GET('/v1/communities/{communityId}/inbox', { params }));
      if (page.priority) client.setQueryData(inboxTotalsKey(communityId), page.priority);
      return page.threads.map((thread): InboxThreadItem => ({ ...thread, communityId }));
    },
  });

const combine = (reads: UseQueryResult<InboxThreadItem[]>[]) => ({
  threads: reads.flatMap(({ data }) => data ?? []),
  loading: reads.some(({ isPending }) => isPending),
  error: reads.find(({ data, error }) => !data && error)?.error ?? null,
  outdated: reads.find(({ error }) => error)?.error ?? null,
  full: reads.map(({ data = [] }) => data.length >= FIRST_PAGE),
});

/** The newest threads of each inbox that I run. Live events keep them up to date. */
export function useCreatorInbox(communities: readonly { id: string }[]) {
  const refetchInterval = useFallbackPoll();
  const { full, ...inbox } = useQueries({
    queries: communities.map(({ id }) => ({ ...firstPageQuery(id), refetchInterval })),
    combine,
  });
  const firstPage = communities.map(({ id }, at) => ({ communityId: id, full: full[at] === true }));
  return { ...inbox, firstPage };
}

/** Each thread once, as the first list that has it tells of it. */
export function joinThreads(...lists: (readonly InboxThreadItem[])[]) {
  const threads = new Map<string, InboxThreadItem>();
  for (const thread of lists.flat()) if (!threads.has(thread.id)) threads.set(thread.id, thread);
  return [...threads.values()];
}
