import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useToasts } from '@/kit/dialogs/showToast';

import { endPayment } from './followPayment';
import { PaidUnsent } from './PaidUnsent';
import { sentFrom, useOpenPayments } from './useOpenPayments';

const mockPush = jest.fn();
jest.mock('expo-router', () => ({ useRouter: () => ({ push: mockPush }), usePathname: () => '/chats' }));
jest.mock('../waits', () => ({ ...jest.requireActual('../waits'), verdictOn: async () => null }));
jest.mock('@/core/session/useAuth', () => {
  const auth = { session: { account: { id: 'arjun' } }, status: 'signedIn' };
  const useAuth = (pick: (state: typeof auth) => unknown) => pick(auth);
  return { useAuth: Object.assign(useAuth, { getState: () => auth, subscribe: () => () => undefined }) };
});

test('who paid for a question before the phone ended the app hears that it was not sent, also hours later', async () => {
  const page = '/community/chalk/dm';
  const payment = { soldIds: ['credits'], accountId: 'arjun', at: Date.now() - 3 * 3_600_000 };
  const open = (id: string, own: object) => ({ ...payment, id, paidFor: { orderId: id }, ...own });
  useOpenPayments.setState({ payments: [open('book', {})] });
  await renderHook(PaidUnsent);
  await act(async () => endPayment('book', 'paid'));
  expect(useToasts.getState().shown).toBeNull();
  await act(async () => useOpenPayments.setState({ payments: [open('question', { sendsFrom: page })] }));
  await act(async () => endPayment('question', 'paid'));
  await waitFor(() => expect(useToasts.getState().shown?.text).toBe('This wasn’t sent'));
  useToasts.getState().shown?.action?.run();
  expect(mockPush).toHaveBeenCalledWith(page);
});

test.each([
  ['hears that it was not sent', false],
  ['hears nothing where it has gone out all the same', true],
])('who leaves the page before the money has arrived %s', async (_, isSent) => {
  jest.useFakeTimers();
  useToasts.setState({ shown: null });
  const page = '/community/chalk/tasks/paper';
  const payment = { id: 'review', paidFor: { orderId: 'review' }, soldIds: ['review'], sendsFrom: page };
  useOpenPayments.setState({ payments: [{ ...payment, accountId: 'arjun', at: Date.now() }] });
  await renderHook(PaidUnsent);
  await act(async () => endPayment('review', 'paid'));
  if (isSent) await act(async () => sentFrom(page));
  await act(() => jest.advanceTimersByTimeAsync(20_000));
  expect(useToasts.getState().shown?.text).toBe(isSent ? undefined : 'This wasn’t sent');
  jest.useRealTimers();
});
