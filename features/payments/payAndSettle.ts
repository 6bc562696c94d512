import { screenReads } from '@/core/api/screenReads';

import type { CheckoutOutcome, PaidFor, PayOptions, RazorpayOrderOptions } from './Checkout';
import { openRazorpay, settleWindow } from './openRazorpay';
import { waitForOrder, waitForSubscription, wentThrough } from './waits';

/** What the server says of a payment within the window; null while it has not seen one. */
export async function verdictOn(paidFor: PaidFor, windowMs: number): Promise<'paid' | 'failed' | null> {
  if ('orderId' in paidFor) {
    const order = await waitForOrder(paidFor.orderId, windowMs);
    return order && (wentThrough(order.status) ? 'paid' : 'failed');
  }
  const plan = await waitForSubscription(paidFor.subscriptionId, windowMs);
  return plan && (plan.status === 'cancelled' || plan.status === 'expired' ? 'failed' : 'paid');
}

/** Opens the payment of an order or a new plan, and waits until the server has seen it. */
export async function payAndSettle(
  checkout: RazorpayOrderOptions & PaidFor,
  { onWaiting, ...options }: PayOptions & { onWaiting?: () => void } = {},
): Promise<CheckoutOutcome> {
  const result = await openRazorpay(checkout, options);
  onWaiting?.();
  // What was read ahead while the payment was open knows nothing of it.
  screenReads.drop();
  const verdict = verdictOn(checkout, settleWindow(result, checkout.keyId, options));
  if (result === 'cancelled') return (await verdict) ?? 'cancelled';
  // Phones often lose the network on the way back from a UPI app. Who has paid must not read an error.
  return (await verdict.catch(() => null)) ?? 'unconfirmed';
}
