/*
 * Pays an existing order by the route that `startOrder` picks. For our own payment `payAndSettle`
 * does the rest; for Google Play the purchase has already run, so only its end is awaited here,
 * inside `whileOpen`.
 */
import type { OrderCheckout } from '@/contract/orders';

import type { CheckoutOutcome } from './Checkout';
import { mustNotCostMore } from './mustNotCostMore';
import { whileOpen } from './open/whileOpen';
import { payAndSettle, type SettleOptions } from './payAndSettle';
import type { CheckoutContext } from './route/payRoute';
import type { useCheckoutRoute } from './route/useCheckoutRoute';
import { verdictOn } from './waits';

export interface OrderPayment extends Pick<
  SettleOptions,
  'soldIds' | 'sendsFrom' | 'method' | 'onWaiting' | 'shownPaise'
> {
  routing: ReturnType<typeof useCheckoutRoute>;
  kinds: readonly string[];
  checkout?: CheckoutContext;
}

const AFTER_PLAY_MS = 5000;

/** Pays an order that exists, by whichever way is open to it. */
export async function payOrder(
  order: OrderCheckout,
  { routing, kinds, checkout, ...settling }: OrderPayment,
): Promise<CheckoutOutcome> {
  const { orderId, product } = order;
  mustNotCostMore(order.amountPaise, settling.shownPaise);
  const route = await routing.startOrder({ orderId, kinds, checkout });
  if (route.go === 'pay')
    return payAndSettle({ ...order, name: product.name }, { ...route.options, ...settling });
  const { outcome } = route;
  if (outcome === 'cancelled') return outcome;
  // Paid in Google Play, whose word our server has yet to hear.
  return whileOpen(
    { orderId },
    settling.soldIds,
    async (mayHavePaid) => {
      // Called before any waiting: from here on an error leaves the payment open instead of
      // marking it as given up.
      mayHavePaid();
      settling.onWaiting?.();
      // An unconfirmed purchase is not asked about now. `whileOpen` keeps it remembered, and
      // because of `isInPlay` a later `lookInto` restores Play purchases before it asks the
      // server.
      const verdict = outcome === 'unconfirmed' ? null : await verdictOn({ orderId }, AFTER_PLAY_MS);
      return verdict ?? 'unconfirmed';
    },
    { sendsFrom: settling.sendsFrom, isInPlay: true },
  );
}
