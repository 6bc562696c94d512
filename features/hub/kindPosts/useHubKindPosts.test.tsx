/*
 * Drives useHubKindPosts against a faked GET, with a real query client, to pin down how its read
 * of the newest posts and its read of the whole history work together. The first test counts
 * requests while a tile and a page share one cache. The second breaks the older part of one group
 * and checks that what was listed stays, and that refetch then brings in the rest.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useHubKindPosts } from './useHubKindPosts';

test('a page of recipes has also those before the newest hundred; a tile asks for no more than these', async () => {
  // One day apart, so r0 is the newest and r99 closes the first page of a hundred.
  const recipes = Array.from({ length: 130 }, (_, at) => {
    const createdAt = new Date(Date.UTC(2026, 11, 31) - at * 86_400_000).toISOString();
    return { id: `r${at}`, kind: 'recipe', body: `Thali ${at}`, createdAt };
  });
  const get = spyOnApi('GET').mockImplementation(async (...sent: unknown[]) => {
    const [path, { params }] = sent as [string, { params: { query?: { before?: string } } }];
    const { before } = params.query ?? {};
    const data = path.endsWith('/messages')
      ? before
        ? { messages: recipes.slice(100), nextBefore: null }
        : { messages: recipes.slice(0, 100), nextBefore: recipes[99]!.createdAt }
      : { groups: [{ id: 'g', name: 'Kitchen', type: 'public', membership: 'active' }] };
    return { data, response: { ok: true, status: 200 } };
  });
  const client = new QueryClient();
  const read = (isWhole: boolean) =>
    renderHook(() => useHubKindPosts('c', { recipes: true }, isWhole).recipes.length, {
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    });
  const tile = await read(false);
  await waitFor(() => expect(tile.result.current).toBe(100));
  const asked = get.mock.calls.length;
  const page = await read(true);
  await waitFor(() => expect(page.result.current).toBe(130));
  // The newest posts are still fresh in the shared client, so the page adds just the two steps of
  // the whole read: one without `before`, one from r99 on.
  expect(get.mock.calls.length).toBe(asked + 2);
  // The whole list is cached under a key of its own, so the tile does not grow with it.
  expect(tile.result.current).toBe(100);
});

test('what has just been posted is there after a pull, and a line that breaks takes nothing off the page', async () => {
  // A full hundred, or the hook would not look for older posts at all.
  const recipes = Array.from({ length: 100 }, (_, at) => ({ id: `r${at}`, kind: 'recipe', body: 'Thali' }));
  const response = { ok: true, status: 200 };
  let breaks = true;
  spyOnApi('GET').mockImplementation(async (...sent: unknown[]) => {
    const [path, { params }] = sent as [
      string,
      { params: { path: { groupId?: string }; query?: { before?: string } } },
    ];
    const groupOf = (id: string) => ({ id, name: id, type: 'public', membership: 'active' });
    if (!path.endsWith('/messages')) return { data: { groups: ['a', 'b'].map(groupOf) }, response };
    if (params.path.groupId === 'b')
      return { data: { messages: [{ ...recipes[0], id: 'of b' }], nextBefore: null }, response };
    if (!params.query?.before) return { data: { messages: recipes, nextBefore: 'r99' }, response };
    if (breaks) return { response: { status: 0 } };
    return { data: { messages: [{ ...recipes[0], id: 'old' }], nextBefore: null }, response };
  });
  // Without retries the broken read settles at once, and the wait for isFetching to reach 0 is
  // short.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  const { result } = await renderHook(() => useHubKindPosts('c', { recipes: true }, true), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  const count = () => result.current.recipes.length;
  await waitFor(() => expect(count()).toBe(101));
  // The 101 above may have been seen while the whole read was still running; only now has it
  // surely failed.
  await waitFor(() => expect(client.isFetching()).toBe(0));
  expect(count()).toBe(101);
  breaks = false;
  await act(async () => result.current.refetch());
  // The hundred of group a, its older one, and the one of group b.
  await waitFor(() => expect(count()).toBe(102));
  // The array is changed in place, so the fake now answers with 101 for group a, which makes 103
  // in all.
  recipes.unshift({ id: 'new', kind: 'recipe', body: 'Thali' });
  await act(async () => result.current.refetch());
  await waitFor(() => expect(count()).toBe(103));
});
