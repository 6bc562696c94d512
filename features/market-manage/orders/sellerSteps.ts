import type { Fulfilled, MarketOrder } from '@/contract/marketOrders';
import { isByHand } from '@/features/market/orders/orderFiles';

import { reachedAt } from './orderList';

const STEPS = ['paid', 'packed', 'shipped', 'delivered'] as const;

/** The seller's next move. What is neither posted nor downloaded is handed over in one step. */
export function nextMove({ status, physical, items }: MarketOrder): Fulfilled | null {
  if (!physical) return status === 'paid' && isByHand(items) ? 'delivered' : null;
  if (status === 'paid') return 'packed';
  if (status === 'packed') return 'shipped';
  return status === 'shipped' ? 'delivered' : null;
}

/** A parcel has all four steps; of a download only those that it takes. */
export function sellerSteps(order: MarketOrder) {
  const position = STEPS.findIndex((step) => step === order.status);
  const next = nextMove(order);
  return STEPS.map((step, place) => {
    const at = reachedAt(order, step) ?? (step === 'paid' ? order.paidAt : null);
    const ahead = step === next ? 'now' : 'next';
    return { step, at, state: at || place <= position ? 'done' : ahead } as const;
  }).filter(({ step, at }) => step === 'paid' || at || step === next || order.physical);
}
