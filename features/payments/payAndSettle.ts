import { screenReads } from '@/core/api/screenReads';

import type { CheckoutOutcome, PaidFor, PayOptions, RazorpayOrderOptions } from './Checkout';
import { mustNotCostMore } from './mustNotCostMore';
import { whileOpen } from './open/whileOpen';
import { openRazorpay, settleWindow } from './openRazorpay';
import { verdictOn } from './waits';

export interface SettleOptions extends PayOptions {
  /** The ids of what is bought: pages that sell these things look for an open payment by them. */
  soldIds: readonly string[];
  /** The page that sends something once this is paid. */
  sendsFrom?: string;
  onWaiting?: () => void;
  /** What the pressed button named. */
  shownPaise?: number;
}

/**
 * Opens the payment of an order or a new plan, and waits until the server has seen it. Until its end is known it is
 * remembered on this phone; once it is paid, all that it changes is read again.
 */
export async function payAndSettle(
  checkout: RazorpayOrderOptions & Exclude<PaidFor, { renewalOf: string }>,
  { soldIds, sendsFrom, onWaiting, shownPaise, ...options }: SettleOptions,
): Promise<CheckoutOutcome> {
  mustNotCostMore(checkout.amountPaise, shownPaise);
  const { orderId, subscriptionId = '' } = checkout;
  const paidFor = orderId ? { orderId } : { subscriptionId };
  return whileOpen(
    paidFor,
    soldIds,
    async (mayHavePaid) => {
      const result = await openRazorpay(checkout, options);
      if (result === 'returned') mayHavePaid();
      onWaiting?.();
      // What was read ahead while the payment was open knows nothing of it.
      screenReads.drop();
      const wait = verdictOn(paidFor, settleWindow(result, checkout.keyId, options));
      if (result === 'cancelled') return (await wait) ?? 'cancelled';
      // Phones often lose the network on the way back from a UPI app. Who has paid must not read an error.
      const verdict = (await wait.catch(() => null)) ?? 'unconfirmed';
      return verdict === 'cancelled' ? 'failed' : verdict;
    },
    { sendsFrom },
  );
}
