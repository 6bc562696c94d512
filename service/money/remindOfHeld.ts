import { everySecond } from '../frame/everySecond';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import type { World } from '../world/World';
import { workPayments } from './refundOrder';
import { salesOf, sold } from './sold';
import { isKeptOrder, type StoredOrder } from './StoredOrder';
import { ordersOf } from './storedOrders';
import { tellOfOrder } from './tellOfOrder';

/** So long after its promised day, or after the last step, money may wait unheard. */
const WAIT_DAYS = 14;

const asked = new WeakSet<StoredOrder>();

const isOverdue = (moment: string | null | undefined) =>
  !moment || hasCome(later(moment, WAIT_DAYS * DAY_MS));

function remind(world: World, order: StoredOrder) {
  // A deposit and the rest are held for the same work.
  const parts = workPayments(world, order);
  if (parts.length > 0 && parts[0] !== order) return;
  const held = parts.length > 0 ? parts : [order];
  const leftPaise = held.reduce((sum, { totalPaise, refundedPaise }) => sum + totalPaise - refundedPaise, 0);
  tellOfOrder(world, order, 'held', leftPaise);
}

// Only a press of its seller, or of its buyer, ends what is held: once both have forgotten it, it would stay so for good.
everySecond((world) => {
  for (const order of ordersOf(world)) {
    if (asked.has(order) || order.totalPaise === 0 || !isKeptOrder(order) || !isOverdue(order.paidAt))
      continue;
    const sales = salesOf(world, order);
    if (!sales.flatMap((sale) => sold[sale.item.sold]?.waitsSince?.(sale) ?? []).every(isOverdue)) continue;
    asked.add(order);
    if (sales.some((sale) => sold[sale.item.sold]?.heldFor?.(sale))) remind(world, order);
  }
});
