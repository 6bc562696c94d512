import { notifyManager, QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { InboxThreadItem } from '@/contract/directMessage';
import { inboxListKey } from '@/core/queries/keys';
import { applyInboxThreadEvent, keepInboxRow, markInboxThreadRead } from '@/core/realtime/inbox';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import type { ChatFilter } from './list/chatEntries';
import { useInboxes } from './useInboxes';

notifyManager.setScheduler(queueMicrotask);

const communities = [{ id: 'c' }];
const rowOf = (at: number): InboxThreadItem => ({
  id: `t${at}`,
  communityId: 'c',
  member: { membershipId: `m${at}`, displayName: null, alias: `Member ${at}`, avatarKey: null },
  unread: true,
  waiting: true,
  lastMessageAt: '2026-01-05T09:00:00.000Z',
  lastMessage: null,
  openPriority: null,
});

interface Asked {
  tab?: string;
  limit: number;
}

/** An inbox of 60 chats, all of them unread. Filtered reads wait for `answer`. */
async function longInbox(start: ChatFilter) {
  const rows = Array.from({ length: 60 }, (_, at) => rowOf(at));
  const held: (() => void)[] = [];
  spyOnApi('GET').mockImplementation(async (_path: string, { params }: { params: { query: Asked } }) => {
    const { tab, limit } = params.query;
    if (tab === 'unread' || tab === 'waiting') await new Promise<void>((done) => held.push(done));
    return { data: { threads: rows.slice(0, limit) }, response: { ok: true, status: 200 } };
  });
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const hook = await renderHook(
    (filter: ChatFilter) => useInboxes(communities, { view: 'chats', filter, communityId: null }),
    {
      initialProps: start,
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  return { ...hook, client, answer: () => act(async () => held.shift()?.()), held };
}

test.each([
  [
    'with live news',
    (client: QueryClient) => {
      const thread = { ...rowOf(55), unread: false };
      applyInboxThreadEvent(client, { type: 'inbox.thread', communityId: 'c', thread });
    },
  ],
  [
    'without',
    (client: QueryClient) => {
      keepInboxRow(client, rowOf(55));
      markInboxThreadRead(client, 'c', 't55');
    },
  ],
])('a chat far down that was read stays read when the first page is read again, %s', async (_, read) => {
  const { result, client } = await longInbox('all');
  await waitFor(() => expect(result.current.older.hasMore).toBe(true));
  await act(async () => result.current.older.more());
  const isUnread = () => result.current.threads.find(({ id }) => id === 't55')?.unread;
  await waitFor(() => expect(isUnread()).toBe(true));
  await act(async () => read(client));
  expect(isUnread()).toBe(false);
  await act(() => client.invalidateQueries({ queryKey: inboxListKey('c') }));
  expect(client.getQueryData(inboxListKey('c'))).toHaveLength(50);
  expect(isUnread()).toBe(false);
});

test('a chip that was pressed while the one before still loads gets its own chats', async () => {
  const { result, rerender, held, answer } = await longInbox('unread');
  await waitFor(() => expect(held).toHaveLength(1));
  await rerender('waiting');
  await act(() => new Promise((done) => setTimeout(done, 20)));
  await answer();
  await waitFor(() => expect(held).toHaveLength(1));
  await answer();
  await waitFor(() => expect(result.current.chosen).toMatchObject({ hasMore: false, loading: false }));
  expect(result.current.chosen.rows).toHaveLength(60);
});

test('chats that are known stand through a failed read, which is told', async () => {
  const { result, client } = await longInbox('all');
  await waitFor(() => expect(result.current.threads).toHaveLength(50));
  expect(result.current.outdated).toBeNull();
  const offline = new Error('No network');
  spyOnApi('GET').mockRejectedValue(offline);
  client.setDefaultOptions({ queries: { retry: false } });
  await act(() => client.invalidateQueries({ queryKey: inboxListKey('c') }));
  await waitFor(() => expect(result.current).toMatchObject({ outdated: offline, error: null }));
  expect(result.current.threads).toHaveLength(50);
});
