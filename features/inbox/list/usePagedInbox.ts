import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { InboxPriorityTotals, InboxThreadItem } from '@/contract/directMessage';
import { fetchInboxPage, type InboxOrder } from '@/core/queries/inbox';

export interface InboxSource {
  communityId: string;
  /** The cursor to start from: "0" or nothing is the start, null is the end. Another one starts the list anew. */
  from?: string | null;
}

type Rows = readonly InboxThreadItem[];

interface Paged {
  identity: string;
  rows: Rows;
  live: Rows;
  next: Record<string, string | null>;
  /** The load that runs. */
  run: object | null;
  failed: boolean;
  totals: Record<string, InboxPriorityTotals>;
}

type Page = Awaited<ReturnType<typeof fetchInboxPage>> & { communityId: string };

const START = '0';
const NONE: Rows = [];

const startOf = (identity: string, sources: readonly InboxSource[], live: Rows): Paged => ({
  identity,
  rows: [],
  live,
  next: Object.fromEntries(sources.map(({ communityId, from = START }) => [communityId, from])),
  run: null,
  failed: false,
  totals: {},
});

/** The rows, as the live list has told of them since. */
function withNews(rows: Rows, live: Rows, before: Rows): Rows {
  const known = new Set(before);
  const news = new Map(live.filter((row) => !known.has(row)).map((row) => [row.id, row]));
  return news.size > 0 ? rows.map((row) => news.get(row.id) ?? row) : rows;
}

function withPages(list: Paged, pages: Page[], before: Rows): Paged {
  const known = new Set(list.rows.map(({ id }) => id));
  const [next, totals] = [{ ...list.next }, { ...list.totals }];
  for (const page of pages) {
    next[page.communityId] = page.next;
    if (page.totals) totals[page.communityId] = page.totals;
  }
  const added = pages.flatMap(({ rows }) => rows).filter(({ id }) => !known.has(id));
  return { ...list, rows: [...list.rows, ...withNews(added, list.live, before)], next, totals, run: null };
}

/**
 * The inboxes of several communities as one list, a page of each at a time. It lives with its screen. `live` is a list
 * that events keep up to date: what it told of a row holds on when it has lost that row.
 */
export function usePagedInbox(
  sources: readonly InboxSource[],
  tab: string,
  order: InboxOrder,
  { auto = false, limit = 50, live = NONE }: { auto?: boolean; limit?: number; live?: Rows } = {},
) {
  const places = sources.map(({ communityId, from }) => `${communityId}:${from === undefined ? '-' : from}`);
  const identity = `${tab}|${order}|${places.join(',')}`;
  const [kept, setList] = useState(() => startOf(identity, sources, live));
  const same = kept.identity === identity ? kept : startOf(identity, sources, live);
  const list = same.live === live ? same : { ...same, live, rows: withNews(same.rows, live, same.live) };
  if (list !== kept) setList(list);
  /** The load that runs for this list: two taps make one. */
  const running = useRef<{ identity: string } | null>(null);
  const open = sources.filter(({ communityId }) => list.next[communityId] !== null);

  function more() {
    if (running.current?.identity === identity || !open.length) return;
    const run = { identity };
    running.current = run;
    setList((now) => (now.identity === identity ? { ...now, run, failed: false } : now));
    const end = (after: (now: Paged) => Paged) => {
      if (running.current === run) running.current = null;
      setList((now) => (now.run === run ? after(now) : now));
    };
    const read = async ({ communityId }: InboxSource) => {
      const next = list.next[communityId];
      const cursor = next === START ? null : next;
      return { communityId, ...(await fetchInboxPage(communityId, { tab, order, limit, cursor })) };
    };
    Promise.all(open.map(read)).then(
      (pages) => end((now) => withPages(now, pages, list.live)),
      () => end((now) => ({ ...now, run: null, failed: true })),
    );
  }

  const begin = useEffectEvent((of: string) => {
    if (of === list.identity && !list.rows.length && !list.run && !list.failed) more();
  });
  useEffect(() => {
    if (!auto) return undefined;
    const timer = setTimeout(() => begin(identity), 0);
    return () => clearTimeout(timer);
  }, [auto, identity]);

  const { rows, run, failed, totals } = list;
  return { rows, more, hasMore: open.length > 0, loading: run !== null, failed, totals };
}
