import { InfiniteQueryObserver, QueryClient } from '@tanstack/react-query';
import type { GroupFeedPage, GroupMessage } from '@/contract/groupMessage';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { feedKey } from '@/core/queries/keys';
import { applyGroupEvent } from '@/core/realtime/applyGroupEvent';

import type { BenchRow, BenchRows } from '../lib/BenchRow';

const EVENTS = 1000;
const PAGE = 30;
const ROUNDS = 7;

const post = (id: string) =>
  ({
    id,
    body: `Post ${id}`,
    parentId: null,
    attachments: [],
    author: { membershipId: 'someone', alias: 'Asha' },
    reactions: [{ emoji: '🔥', count: 3 }],
    myReactions: [],
    reactionCount: 3,
    commentCount: 0,
    publishedAt: '2026-01-05T08:00:00.000Z',
  }) as unknown as GroupMessage;

/** What a busy group sends: mostly reactions, comments and new posts, now and then an edit, a pin or a deletion. */
function eventAt(at: number, rows: number): RealtimeEvent {
  const messageId = `old-${(at * 7919) % rows}`;
  const kinds: RealtimeEvent[] = [
    { type: 'message.created', message: post(`new-${at}`) },
    { type: 'reaction.changed', messageId, membershipId: 'someone', emoji: '🔥', added: true },
    { type: 'message.created', message: { ...post(`comment-${at}`), parentId: messageId } },
    { type: 'reaction.changed', messageId, membershipId: 'someone', emoji: '👏', added: true },
    at % 2
      ? { type: 'message.updated', message: post(messageId) }
      : at % 3
        ? { type: 'pin.changed', messageId, pinned: at % 4 === 0 }
        : { type: 'message.deleted', messageId },
  ];
  return kinds[at % kinds.length]!;
}

/** Milliseconds for all events on an open feed of that many rows. The first that seeks a row makes an index. */
function run(rows: number) {
  const client = new QueryClient();
  const pages: GroupFeedPage[] = Array.from({ length: rows / PAGE }, (_, page) => ({
    messages: Array.from({ length: PAGE }, (__, at) => post(`old-${page * PAGE + at}`)),
    ...(page === 0 && { pinned: [], scheduled: [] }),
  }));
  const queryKey = feedKey('g');
  client.setQueryData(queryKey, { pages, pageParams: pages.map(() => undefined) });
  const observer = new InfiniteQueryObserver(client, {
    queryKey,
    queryFn: () => pages[0]!,
    initialPageParam: null,
    getNextPageParam: () => null,
    staleTime: Infinity,
  });
  const stop = observer.subscribe(() => undefined);
  const events = Array.from({ length: EVENTS }, (_, at) => eventAt(at, rows));
  const start = performance.now();
  applyGroupEvent(client, 'g', eventAt(1, rows), 'me');
  const indexed = performance.now();
  for (const event of events) applyGroupEvent(client, 'g', event, 'me');
  const end = performance.now();
  stop();
  client.clear();
  return { all: end - start, indexed: end - indexed };
}

/** A long feed must not slow its live events down much more than a short one. */
export const rows: BenchRows = async () => {
  // The best of several rounds, taken in turns so that both sizes meet the same machine.
  const rounds = Array.from({ length: ROUNDS }, () => ({ small: run(3000), large: run(30_000) }));
  const row = (name: string, part: 'all' | 'indexed'): BenchRow => ({
    name,
    ours: Math.min(...rounds.map(({ large }) => large[part])),
    base: Math.min(...rounds.map(({ small }) => small[part])),
    unit: 'ms',
  });
  return [
    row('1,000 live events, 30,000 rows against 3,000', 'all'),
    row('The same without making the index of rows', 'indexed'),
  ];
};
