import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { screenReads } from '@/core/api/screenReads';
import type { CheckoutOutcome } from '@/features/payments/Checkout';
import { lookFirst } from '@/features/payments/open/lookFirst';
import { whileOpen } from '@/features/payments/open/whileOpen';
import { openRazorpay, settleWindow } from '@/features/payments/openRazorpay';
import { checkoutOptions } from '@/features/payments/route/payRoute';
import { waitForMandate, waitForSubscription } from '@/features/payments/waits';

export type SubscriptionAction = 'pause' | 'resume' | 'cancel' | 'accept';

export function sendPlanAction(subscriptionId: string, action: SubscriptionAction) {
  const params = { path: { subscriptionId } };
  if (action === 'cancel')
    return answerOf(api.POST('/v1/subscriptions/{subscriptionId}/cancel', { params, body: {} }));
  if (action === 'pause') return answerOf(api.POST('/v1/subscriptions/{subscriptionId}/pause', { params }));
  if (action === 'resume') return answerOf(api.POST('/v1/subscriptions/{subscriptionId}/resume', { params }));
  return answerOf(api.POST('/v1/subscriptions/{subscriptionId}/save-offer/accept', { params }));
}

async function openMandate(subscriptionId: string, description: string) {
  const { productName, razorpaySubscriptionId, ...checkout } = await answerOf(
    api.POST('/v1/subscriptions/{subscriptionId}/payment-method', { params: { path: { subscriptionId } } }),
  );
  const options = checkoutOptions(['subscription'], 'mandate');
  const result = await openRazorpay(
    {
      ...checkout,
      name: productName,
      description,
      razorpaySubscriptionId: razorpaySubscriptionId ?? undefined,
      subscriptionId,
    },
    options,
  );
  // What was read ahead while the payment was open knows nothing of it.
  screenReads.drop();
  return { result, windowMs: settleWindow(result, checkout.keyId, options) };
}

/** Whether the server has confirmed the new way to pay. `onClosed` runs before that is known. */
export async function changePaymentMethod(subscriptionId: string, description: string, onClosed: () => void) {
  const { result } = await openMandate(subscriptionId, description);
  onClosed();
  return result !== 'cancelled' && (await waitForMandate(subscriptionId)) !== null;
}

/** Pays a renewal that failed. Who comes back from paying never reads an error of the wait. */
export async function payPlanAgain(subscriptionId: string, description: string): Promise<CheckoutOutcome> {
  const earlier = await lookFirst([subscriptionId]);
  if (earlier) return earlier.outcome;
  return whileOpen({ renewalOf: subscriptionId }, [], async (mayHavePaid) => {
    const { result, windowMs } = await openMandate(subscriptionId, description);
    if (result === 'returned') mayHavePaid();
    const wait = waitForSubscription(subscriptionId, windowMs);
    const plan = await (result === 'returned' ? wait.catch(() => null) : wait);
    if (plan?.status === 'active' || plan?.status === 'trialing') return 'paid';
    return result === 'cancelled' ? 'cancelled' : 'unconfirmed';
  });
}
