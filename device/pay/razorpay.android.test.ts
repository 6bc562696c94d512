/*
 * Checks how openNativeCheckout ends when the app returns to the front while the sheet's promise
 * is still open. Fake timers play a minute in the background, then the wait for a late answer.
 */
import { AppState } from 'react-native';

import { openNativeCheckout } from './razorpay';
import type { RazorpayPayment, SheetOptions } from './RazorpaySheet';

const mockOpen = jest.fn<Promise<RazorpayPayment>, []>();
jest.mock('react-native-razorpay', () => ({ __esModule: true, default: { open: () => mockOpen() } }));

const come = (state: 'background' | 'active') => {
  for (const [, listener] of jest.mocked(AppState.addEventListener).mock.calls) listener(state);
};

test.each([
  ['says nothing counts as closed', null, { code: 0 }],
  ['tells of the payment a moment later has it', 2000, { razorpay_payment_id: 'pay_1' }],
])('a sheet that its payer has left by the app’s icon and that %s', async (_, answersAfter, expected) => {
  jest.useFakeTimers();
  mockOpen.mockReturnValue(
    new Promise((resolve) => {
      // With null the promise never settles. Otherwise it resolves at 62,000 ms, two seconds after
      // the return and within the five that are allowed.
      if (answersAfter) setTimeout(resolve, 60_000 + answersAfter, { razorpay_payment_id: 'pay_1' });
    }),
  );
  const end = openNativeCheckout({} as SheetOptions).catch((failure: unknown) => failure);
  // Lets the dynamic import finish, so the listener is registered before the first state change.
  await jest.advanceTimersByTimeAsync(0);
  come('background');
  await jest.advanceTimersByTimeAsync(60_000);
  come('active');
  await jest.advanceTimersByTimeAsync(6000);
  expect(await end).toEqual(expected);
  // Neither outcome may leave a timer behind.
  expect(jest.getTimerCount()).toBe(0);
});
