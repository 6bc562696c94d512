import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';

import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useHubKindPosts } from './useHubKindPosts';

test('a page of recipes has also those before the newest hundred; a tile asks for no more than these', async () => {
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
  expect(get.mock.calls.length).toBe(asked + 2);
  expect(tile.result.current).toBe(100);
});
