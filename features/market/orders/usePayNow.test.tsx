import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';

import type { Account } from '@/contract/account';
import type { OrderItem } from '@/contract/orders';
import { useAuth } from '@/core/session/useAuth';
import { rememberPayment } from '@/features/payments/open/useOpenPayments';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { usePayNow } from './usePayNow';

const mockPush = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }) }));

test('a plan that was left unpaid is paid on its own page, and its payment may still be on the way', async () => {
  const account = { id: 'arjun' } as Account;
  useAuth.setState({ session: { accessToken: '', refreshToken: '', account } });
  spyOnApi('GET').mockResolvedValue({ data: { subscriptions: [] } } as never);
  const pay = spyOnApi('POST').mockRejectedValue(new Error('An order renews nothing'));
  rememberPayment({ subscriptionId: 'mine' }, ['squad']);
  const order = { id: 'o', items: [{ kind: 'subscription', productId: 'squad' } as OrderItem] };
  const client = new QueryClient();
  const { result, unmount } = await renderHook(() => usePayNow(order), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  expect(result.current.earlier).toBe('awaited');
  await act(async () => result.current.mutate());
  expect([mockPush.mock.calls, pay.mock.calls]).toEqual([[['/buy/squad']], []]);
  await unmount();
});
