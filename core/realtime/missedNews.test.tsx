import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { Notification } from '@/contract/notification';

import { RealtimeLifecycle } from './RealtimeLifecycle';
import { setConnected } from './connection';

let mockTold: Partial<Notification>[];
jest.mock('@/core/queries/notifications', () => ({
  notificationsQuery: () => ({ queryKey: ['told'], queryFn: () => ({ notifications: mockTold }) }),
}));

const HOUR_MS = 3_600_000;

test.each([
  ['a sale', ['communities', 'c', 'orders', 'o'], 'order.sold', 0, 2],
  ['a sale, in a list that is read again anyway', ['me', 'groups'], 'order.sold', 0, 2],
  ['a class that moved', ['communities', 'c', 'batches', 'b'], 'batch.class', 0, 2],
  ['a class that moved, on home', ['whats-on', 'plan'], 'batch.class', 0, 2],
  ['an event that moved, on its card in a chat', ['offers', 'c', 'card', 'event'], 'event.changed', 0, 2],
  ['what was heard long before', ['communities', 'c', 'batches', 'b'], 'batch.class', HOUR_MS, 1],
  ['something else', ['communities', 'c', 'batches', 'b'], 'order.sold', 0, 1],
] as const)(
  'an open page reads again what a short cut of the connection kept from it: %s',
  async (_, queryKey, type, agoMs, reads) => {
    const createdAt = new Date(Date.now() - agoMs).toISOString();
    // Whatever else is told of the same is no second read.
    mockTold = [type, `${type}_again` as const].map((each) => ({ type: each, communityId: 'c', createdAt }));
    const client = new QueryClient();
    const read = jest.fn(async () => 'as it stands');
    const { unmount } = await renderHook(
      () => {
        RealtimeLifecycle();
        useQuery({ queryKey, queryFn: read });
      },
      { wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider> },
    );
    for (const isUp of [true, false, true]) await act(async () => setConnected(isUp));
    await act(() => new Promise((resolve) => void setTimeout(resolve, 20)));
    expect(read).toHaveBeenCalledTimes(reads);
    await unmount();
    client.clear();
  },
);
