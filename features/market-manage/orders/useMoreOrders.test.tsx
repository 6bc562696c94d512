/*
 * Checks that useMoreOrders reads nothing until asked, then grows its limit, and starts empty
 * again for another lane.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import type { OrderLane } from '@/contract/market';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useMoreOrders } from './useMoreOrders';

test('more orders come when they are asked for, and stay with their lane', async () => {
  // More than one step of 200 can fetch, so both reads are put to the test.
  const all = Array.from({ length: 300 }, (_, at) => ({ id: `order ${at}` }));
  spyOnApi('GET').mockImplementation(
    async (_: string, { params }: { params: { query: { limit: number } } }) => ({
      data: { orders: all.slice(0, params.query.limit) },
      response: { ok: true, status: 200 },
    }),
  );
  const client = new QueryClient();
  const { result, rerender } = await renderHook(
    ({ lane }: { lane: OrderLane }) => useMoreOrders('c', [lane]),
    {
      initialProps: { lane: 'delivered' },
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  expect(result.current.orders).toEqual([]);
  // The limit is what is shown plus 200: 50 gives 250 orders, and 250 asks for 450 and gets all
  // 300.
  await act(async () => result.current.readMore(50));
  await waitFor(() => expect(result.current.orders).toHaveLength(250));
  await act(async () => result.current.readMore(250));
  await waitFor(() => expect(result.current.orders).toHaveLength(300));
  // What was asked belongs to 'delivered', so 'returns' counts as not asked yet.
  await rerender({ lane: 'returns' });
  expect(result.current.orders).toEqual([]);
});
