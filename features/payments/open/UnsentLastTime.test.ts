/*
 * Drives `UnsentLastTime` with two stored payments begun three hours ago: the first names no page
 * to send from, the second does. The server's verdict is mocked to null, so a payment here ends
 * only when the test calls `endPayment`, which tells whoever the hook's effect has registered
 * through `followPayment`.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useToasts } from '@/kit/dialogs/showToast';

import { endPayment } from './followPayment';
import { UnsentLastTime } from './UnsentLastTime';
import { useOpenPayments } from './useOpenPayments';

const mockPush = jest.fn();
// The path must differ from `page`, because the toast is withheld from a payer who is already
// there.
jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }), usePathname: () => '/chats' }));
jest.mock('../waits', () => ({ ...jest.requireActual('../waits'), verdictOn: async () => null }));
jest.mock('@/core/session/useAuth', () => {
  const auth = { session: { account: { id: 'arjun' } }, status: 'signedIn' };
  const useAuth = (pick: (state: typeof auth) => unknown) => pick(auth);
  return { useAuth: Object.assign(useAuth, { getState: () => auth, subscribe: () => () => undefined }) };
});

test('who paid for a question before the phone ended the app hears that it was not sent, also hours later', async () => {
  const page = '/community/chalk/dm';
  // Three hours ago lies before `STARTED_AT`, so the effect follows the payment; one begun after
  // the module loaded would be skipped.
  const payment = { soldIds: ['credits'], accountId: 'arjun', at: Date.now() - 3 * 3_600_000 };
  const open = (id: string, own: object) => ({ ...payment, id, paidFor: { orderId: id }, ...own });
  useOpenPayments.setState({ payments: [open('book', {})] });
  await renderHook(UnsentLastTime);
  await act(async () => endPayment('book', 'paid'));
  expect(useToasts.getState().shown).toBeNull();
  await act(async () => useOpenPayments.setState({ payments: [open('question', { sendsFrom: page })] }));
  await act(async () => endPayment('question', 'paid'));
  await waitFor(() => expect(useToasts.getState().shown?.text).toBe('This wasn’t sent'));
  useToasts.getState().shown?.action?.run();
  expect(mockPush).toHaveBeenCalledWith(page);
});
