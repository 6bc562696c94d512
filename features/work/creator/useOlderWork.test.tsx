/*
 * Checks that long lanes of work can be read to their end. Each test has its own `QueryClient`, so
 * nothing cached passes from one to the other.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { workInboxQuery } from '@/core/queries/work';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useOlderWork } from './useOlderWork';

const seventy = Array.from({ length: 70 }, (_, at) => ({ id: `work ${at}` }));

// The stub hands out no more than the limit asked for, so the number of requests that arrive shows
// whether the limit was high enough.
beforeEach(() => {
  spyOnApi('GET').mockImplementation(
    async (_: string, { params }: { params: { query: { limit: number } } }) => ({
      data: { requests: seventy.slice(0, params.query.limit) },
      response: { ok: true, status: 200 },
    }),
  );
});

test('whoever has more than fifty pieces to make finds them all', async () => {
  const { requests } = await new QueryClient().fetchQuery(workInboxQuery('c', 'in_progress'));
  expect(requests).toHaveLength(70);
});

// The lane is read beforehand because the hook fetches nothing until `readMore` raises its limit;
// until then it shows what is cached. Afterwards 70 requests are fewer than the limit, which ends
// `hasMore`.
test('work that was done before the newest fifty is found, and then there is no more', async () => {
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
