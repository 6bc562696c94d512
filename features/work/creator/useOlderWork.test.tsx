import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { workInboxQuery } from '@/core/queries/work';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useOlderWork } from './useOlderWork';

test('work that was done before the newest fifty is found, and then there is no more', async () => {
  const all = Array.from({ length: 70 }, (_, at) => ({ id: `work ${at}` }));
  spyOnApi('GET').mockImplementation(
    async (_: string, { params }: { params: { query: { limit: number } } }) => ({
      data: { requests: all.slice(0, params.query.limit) },
      response: { ok: true, status: 200 },
    }),
  );
  const client = new QueryClient();
  await client.fetchQuery(workInboxQuery('c', 'done'));
  const { result } = await renderHook(() => useOlderWork('c'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  expect(result.current).toMatchObject({ hasMore: true, isLoading: false });
  await act(async () => result.current.readMore());
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.requests).toHaveLength(70);
  expect(result.current.hasMore).toBe(false);
});
