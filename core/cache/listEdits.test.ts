import { QueryClient } from '@tanstack/react-query';
import { appendItem, findItem, patchItem, patchWhere, removeItem } from './listEdits';

interface Post {
  id: string;
  likes?: number;
}

const feed = ['groups', 'g', 'messages'];
const thread = [...feed, 'thread', 'a'];
const page = (...ids: string[]) => ({ messages: ids.map((id) => ({ id })), pinned: [] as Post[] });

function feedOf(...pages: ReturnType<typeof page>[]) {
  const client = new QueryClient();
  client.setQueryData(feed, { pages, pageParams: pages.map(() => null) });
  return client;
}
const pagesOf = (client: QueryClient, key: readonly unknown[] = feed) =>
  client.getQueryData<{ pages: ReturnType<typeof page>[] }>(key)?.pages ?? [];
const idsOf = (client: QueryClient) => pagesOf(client).map(({ messages }) => messages.map(({ id }) => id));

test('finds and changes a row wherever it stands, and leaves everything else the same object', () => {
  const client = feedOf(page('a', 'b'), page('c'), { ...page('d'), pinned: [{ id: 'c' }] });
  const [first] = pagesOf(client);
  patchItem<Post>(client, feed, 'c', { likes: 2 });
  patchItem<Post>(client, feed, 'c', (row) => ({ id: row.id, likes: (row.likes ?? 0) + 1 }));
  expect(findItem(client, ['groups'], 'c')).toEqual({ id: 'c', likes: 3 });
  expect(pagesOf(client)[2]?.pinned).toEqual([{ id: 'c', likes: 3 }]);
  expect(pagesOf(client)[0]).toBe(first);
});

test('still finds rows that took another id or came to a later page', () => {
  const client = feedOf(page('a'), page('b'));
  patchItem<Post>(client, feed, 'b', { id: 'b2' });
  appendItem(client, feed, { id: 'z' }, { at: 'end', field: 'messages' });
  expect(findItem(client, feed, 'b2')).toBeDefined();
  patchItem<Post>(client, feed, 'z', { likes: 1 });
  expect(findItem(client, feed, 'z')).toEqual({ id: 'z', likes: 1 });
});

test('adds a row once, to the list and its filtered variants but not to a thread below it', () => {
  const client = feedOf(page('a'), page('b'));
  const filtered = [...feed, { topic: 't' }];
  client.setQueryData(filtered, [{ id: 'a' }]);
  client.setQueryData(thread, { id: 'a', messages: [] });
  const old = findItem(client, feed, 'a');
  for (let twice = 0; twice < 2; twice++) appendItem(client, feed, { id: 'new' }, { field: 'messages' });
  expect(idsOf(client)).toEqual([['new', 'a'], ['b']]);
  expect(findItem(client, feed, 'a')).toBe(old);
  expect(client.getQueryData(filtered)).toEqual([{ id: 'new' }, { id: 'a' }]);
  expect(client.getQueryData(thread)).toEqual({ id: 'a', messages: [] });

  client.setQueryData(['empty'], { pages: [], pageParams: [] });
  appendItem(client, ['empty'], { id: 'new' });
  expect(pagesOf(client, ['empty'])).toEqual([]);
});

test('removes a row from the named lists only', () => {
  const client = feedOf({ ...page('a', 'b'), pinned: [{ id: 'a' }] });
  removeItem(client, feed, 'a', { field: 'pinned' });
  expect(pagesOf(client)[0]).toEqual({ messages: [{ id: 'a' }, { id: 'b' }], pinned: [] });
  removeItem(client, feed, 'a');
  expect(idsOf(client)).toEqual([['b']]);
});

test('passes over what is no row, and an edit makes nothing look freshly read', () => {
  const client = new QueryClient();
  client.setQueryData(['mixed'], [{ id: 7 }, 'text', ['x'], { id: 'a' }], { updatedAt: 1000 });
  void client.invalidateQueries({ queryKey: ['mixed'] });
  patchWhere<Post>(client, [], () => true, { likes: 1 });
  expect(client.getQueryData(['mixed'])).toEqual([{ id: 7 }, 'text', ['x'], { id: 'a', likes: 1 }]);
  expect(client.getQueryState(['mixed'])).toMatchObject({ dataUpdatedAt: 1000, isInvalidated: true });
});
