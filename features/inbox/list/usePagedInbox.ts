import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { InboxPriorityTotals, InboxThreadItem } from '@/contract/directMessage';
import { fetchInboxPage, type InboxOrder } from '@/core/queries/inbox';

export interface InboxSource {
  communityId: string;
  /** The cursor to start from: "0" or nothing is the start, null is the end. Another one starts the list anew. */
  from?: string | null;
}

interface Paged {
  identity: string;
  rows: InboxThreadItem[];
  next: Record<string, string | null>;
  loading: boolean;
  failed: boolean;
  totals: Record<string, InboxPriorityTotals>;
}

type Page = Awaited<ReturnType<typeof fetchInboxPage>> & { communityId: string };

const START = '0';

const startOf = (identity: string, sources: readonly InboxSource[]): Paged => ({
  identity,
  rows: [],
  next: Object.fromEntries(sources.map(({ communityId, from = START }) => [communityId, from])),
  loading: false,
  failed: false,
  totals: {},
});

function withPages(list: Paged, pages: Page[]): Paged {
  const known = new Set(list.rows.map(({ id }) => id));
  const [next, totals] = [{ ...list.next }, { ...list.totals }];
  for (const page of pages) {
    next[page.communityId] = page.next;
    if (page.totals) totals[page.communityId] = page.totals;
  }
  const added = pages.flatMap(({ rows }) => rows).filter(({ id }) => !known.has(id));
  return { ...list, rows: [...list.rows, ...added], next, totals, loading: false };
}

/** The inboxes of several communities as one list, a page of each at a time. It lives with its screen. */
export function usePagedInbox(
  sources: readonly InboxSource[],
  tab: string,
  order: InboxOrder,
  { auto = false, limit = 50 }: { auto?: boolean; limit?: number } = {},
) {
  const places = sources.map(({ communityId, from }) => `${communityId}:${from === undefined ? '-' : from}`);
  const identity = `${tab}|${order}|${places.join(',')}`;
  const [kept, setList] = useState(() => startOf(identity, sources));
  const list = kept.identity === identity ? kept : startOf(identity, sources);
  if (list !== kept) setList(list);
  const isRunning = useRef(false);
  const open = sources.filter(({ communityId }) => list.next[communityId] !== null);

  function more() {
    if (isRunning.current || !open.length) return;
    isRunning.current = true;
    const run = { ...list, loading: true, failed: false };
    setList((now) => (now.identity === identity ? run : now));
    const end = (after: Paged) => {
      isRunning.current = false;
      setList((now) => (now === run ? after : now));
    };
    const read = async ({ communityId }: InboxSource) => {
      const next = list.next[communityId];
      const cursor = next === START ? null : next;
      return { communityId, ...(await fetchInboxPage(communityId, { tab, order, limit, cursor })) };
    };
    Promise.all(open.map(read)).then(
      (pages) => end(withPages(run, pages)),
      () => end({ ...run, loading: false, failed: true }),
    );
  }

  const begin = useEffectEvent((of: string) => {
    if (of === list.identity && !list.rows.length && !list.loading && !list.failed) more();
  });
  useEffect(() => {
    if (!auto) return undefined;
    const timer = setTimeout(() => begin(identity), 0);
    return () => clearTimeout(timer);
  }, [auto, identity]);

  const { rows, loading, failed, totals } = list;
  return { rows, more, hasMore: open.length > 0, loading, failed, totals };
}
