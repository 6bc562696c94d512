import type { OrderCheckout } from '@/contract/orders';
import { payAndSettle, verdictOn } from '@/features/payments/payAndSettle';
import type { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';

import { type OrderedBag, useUnconfirmed } from './useUnconfirmed';

export type OrderOutcome = 'paid' | 'failed' | 'unconfirmed' | 'cancelled';

export interface OrderPayment {
  routing: ReturnType<typeof useCheckoutRoute>;
  kinds: readonly string[];
  bag?: OrderedBag;
  checkout?: 'gift';
  method?: string;
  onWaiting?: () => void;
}

const AFTER_PLAY_MS = 5000;

/** Pays an order that exists, by whichever way is open to it. While its end is open it counts as unconfirmed. */
export async function payOrder(order: OrderCheckout, payment: OrderPayment): Promise<OrderOutcome> {
  const { routing, kinds, bag, method, onWaiting } = payment;
  const { orderId } = order;
  const { orders, note, forget } = useUnconfirmed.getState();
  const route = await routing.startOrder({
    orderId,
    kinds,
    checkout: payment.checkout ?? (bag ? 'cart' : 'order'),
  });
  if (route.go === 'done' && route.outcome === 'cancelled') return 'cancelled';

  // A second try that is given up says nothing about the first.
  const wasOpen = orders.some((each) => each.orderId === orderId);
  let mayHavePaid = wasOpen;
  const waits = () => {
    mayHavePaid = true;
    onWaiting?.();
  };
  async function settle(): Promise<OrderOutcome> {
    if (route.go === 'pay') {
      const options = { ...route.options, method, onWaiting: waits };
      const outcome = await payAndSettle({ ...order, name: order.product.name }, options);
      return outcome === 'owned' ? 'paid' : outcome;
    }
    if (route.outcome === 'unconfirmed') return 'unconfirmed';
    waits();
    return (await verdictOn({ orderId }, AFTER_PLAY_MS).catch(() => null)) ?? 'unconfirmed';
  }

  note(orderId, bag);
  const outcome = await settle().catch((error: unknown) => {
    if (!mayHavePaid) forget(orderId);
    throw error;
  });
  if (outcome === 'paid' || outcome === 'failed' || (outcome === 'cancelled' && !wasOpen)) forget(orderId);
  return outcome;
}
