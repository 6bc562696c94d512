import { everySecond } from '../frame/everySecond';
import { DAY_MS, endOfDay, hasCome, later } from '../frame/indiaDays';
import type { World } from '../world/World';
import { heldFor } from './heldFor';
import { workPayments } from './refundOrder';
import { salesOf, sold } from './sold';
import { isKeptOrder, type StoredOrder } from './StoredOrder';
import { ordersOf } from './storedOrders';
import { tellOfOrder } from './tellOfOrder';

/** So long after its promised day, or after the last step, money may wait unheard. */
const WAIT_DAYS = 14;

/** Whoever handed a parcel over in person, and pressed nothing, hears once more before its money goes back. */
const LAST_CALL_DAYS = 2;

/** The last steps after which it was brought up: a parcel that is posted late may be forgotten once more. */
const broughtUp = new WeakMap<StoredOrder, string>();

const isOverdue = (moment: string | null | undefined) =>
  !moment || hasCome(later(moment, WAIT_DAYS * DAY_MS));

function remind(world: World, order: StoredOrder, isUnsent: boolean) {
  // A deposit and the rest may be held for the same work.
  const parts = workPayments(world, order).filter((part) => heldFor(world, part));
  if (parts.length > 0 && parts[0] !== order) return;
  const held = parts.length > 0 ? parts : [order];
  const leftPaise = held.reduce((sum, { totalPaise, refundedPaise }) => sum + totalPaise - refundedPaise, 0);
  order.sendBy = isUnsent ? (order.sendBy ?? endOfDay(WAIT_DAYS)) : undefined;
  tellOfOrder(world, order, 'held', leftPaise, { sendBy: order.sendBy });
}

// What was sent or begun ends with a press of its seller or buyer: once both have forgotten it, it would stay so for good.
everySecond((world) => {
  for (const order of ordersOf(world)) {
    if (order.totalPaise === 0 || !isKeptOrder(order) || !isOverdue(order.paidAt)) continue;
    const held = salesOf(world, order).filter((sale) => sold[sale.item.sold]?.heldFor?.(sale));
    const since = held.flatMap((sale) => sold[sale.item.sold]?.waitsSince?.(sale) ?? []);
    if (held.length === 0 || !since.every(isOverdue)) {
      // It has moved on. Where that was a slip, it is brought up anew.
      broughtUp.delete(order);
      continue;
    }
    const isUnsent = held.some((sale) => sold[sale.item.sold]?.isUnsent?.(sale));
    const isLastCall = isUnsent && !!order.sendBy && hasCome(later(order.sendBy, -LAST_CALL_DAYS * DAY_MS));
    const step = `${since} ${isLastCall}`;
    if (broughtUp.get(order) === step) continue;
    broughtUp.set(order, step);
    remind(world, order, isUnsent);
  }
});
