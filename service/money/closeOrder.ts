import { HOLD_MS } from '@/contract/agreed/waits';
import { hasPassed, later } from '../frame/indiaDays';
import type { World } from '../world/World';
import { undoAll } from './sold';
import { setStatus, type StoredOrder } from './StoredOrder';

export const holdIsOver = ({ createdAt }: StoredOrder) => hasPassed(later(createdAt, HOLD_MS));

export const isUnpaid = ({ status }: StoredOrder) => status === 'pending' || status === 'failed';

/** Ends an unpaid order and gives back what it held. */
export function closeOrder(world: World, order: StoredOrder, why: 'failed' | 'cancelled' | 'abandoned') {
  if (!isUnpaid(order)) return;
  if (order.status === 'pending') undoAll(world, order);
  setStatus(order, why === 'failed' ? 'failed' : 'cancelled');
  order.abandoned = why === 'abandoned';
}

/** An unpaid order is given up for a newer one that has any of its things: the others were taken out of the bag. */
export const givesWay = (earlier: StoredOrder, items: { productId: string; ref?: string | null }[]) =>
  isUnpaid(earlier) &&
  earlier.items.some(({ productId, ref }) =>
    items.some((item) => item.productId === productId && (item.ref ?? null) === ref),
  );
