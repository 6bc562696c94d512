import { everySecond } from '../frame/everySecond';
import type { World } from '../world/World';
import { undoAll } from './sold';
import { setStatus, type StoredOrder } from './StoredOrder';
import { ordersOf } from './storedOrders';

const HOLD_MS = 86_400_000;

export const holdIsOver = ({ createdAt }: StoredOrder) => Date.now() - Date.parse(createdAt) >= HOLD_MS;

export const isUnpaid = ({ status }: StoredOrder) => status === 'pending' || status === 'failed';

/** Ends an unpaid order and gives back what it held. */
export function closeOrder(world: World, order: StoredOrder, why: 'failed' | 'cancelled' | 'abandoned') {
  if (!isUnpaid(order)) return;
  if (order.status === 'pending') undoAll(world, order);
  setStatus(order, why === 'failed' ? 'failed' : 'cancelled');
  order.abandoned = why === 'abandoned';
}

everySecond((world) => {
  for (const order of ordersOf(world))
    if (order.status === 'pending' && holdIsOver(order)) closeOrder(world, order, 'abandoned');
});
