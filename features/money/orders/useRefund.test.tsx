import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { CommunityOrder } from '@/contract/teamOrders';
import { ApiError } from '@/core/api/ApiError';
import { useToasts } from '@/kit/dialogs/showToast';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { useRefund } from './useRefund';

const picked = { id: 'o', totalPaise: 500, refundedPaise: 0, status: 'paid' } as CommunityOrder;
const draft = { reason: 'Torn', amount: '2' };

test.each<[string, Partial<CommunityOrder>]>([
  ['money that went back', { refundedPaise: 200 }],
  ['a parcel that went out', { status: 'shipped' }],
])('%s since the order was picked stops a refund once, and is shown', async (_, change) => {
  const now = { ...picked, ...change };
  const answer = { data: { orders: [now], nextBefore: null }, response: { status: 200 } };
  spyOnApi('GET').mockResolvedValue(answer);
  const post = spyOnApi('POST').mockResolvedValue({ data: {}, response: { status: 200 } });
  post.mockClear();
  const client = new QueryClient();
  const on = { onDone: jest.fn(), onStale: jest.fn() };
  const { result, rerender } = await renderHook(
    ({ order }: { order: CommunityOrder }) => useRefund('c', order, draft, on),
    {
      initialProps: { order: picked },
      wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
    },
  );
  const send = () => act(async () => void (await result.current.mutateAsync('o').catch(() => null)));
  await send();
  expect([post.mock.calls.length, on.onStale.mock.calls]).toEqual([0, [[now]]]);
  await rerender({ order: now });
  // A class names what was paid for it, and what came back.
  const ofClass = ['communities', 'c', 'batches', 'b', 'members'];
  client.setQueryData(ofClass, []);
  await send();
  expect(client.getQueryState(ofClass)?.isInvalidated).toBe(true);
  expect([post.mock.calls.length, on.onDone.mock.calls]).toEqual([1, [[200, now]]]);
});

test('whoever has left the page hears that a refund did not go out', async () => {
  const { promise, reject } = Promise.withResolvers<never>();
  spyOnApi('GET').mockReturnValue(promise);
  const client = new QueryClient();
  const on = { onDone: jest.fn(), onStale: jest.fn() };
  const { result, unmount } = await renderHook(() => useRefund('c', picked, draft, on), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  const sent = result.current.mutateAsync('o').catch((error: Error) => error);
  await unmount();
  reject(new ApiError('network', 'No answer', 0));
  const error = await sent;
  expect(useToasts.getState().shown).toMatchObject({ text: error, tone: 'failed' });
});
