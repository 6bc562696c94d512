import { refuse } from '../frame/Refusal';
import { forgetSale } from './bought';
import { communityBy } from '../world/access';
import type { Both } from '../frame/words';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { couponOfOrder } from './coupons';
import { writeRefund } from './ledger';
import { endWithTime } from './planAccess';
import { cutTime, isInside } from './planTime';
import { salesOf, sold, undoAll } from './sold';
import { setStatus, type StoredOrder } from './StoredOrder';
import { orderBy } from './storedOrders';
import { subscriptionsOf } from './storedSubscriptions';
import { tellOfOrder } from './tellOfOrder';
import { tellOver } from './tellOfPlan';

interface Refund {
  /** All that is left, unless given. */
  paise?: number;
  reason: string;
  /** Who decided it. Whether they may is the caller's to check. */
  by: Person;
  /** Nobody has pressed anything: `by` only stands for the seller. */
  byItself?: boolean;
  /** Told to both sides. */
  why?: Both;
  /** The seller hears of many refunds at once, in another way. */
  sellerKnows?: boolean;
  /** So do both sides, as of a call that was called off. */
  bothKnow?: boolean;
}

/** What was paid in parts is told of as one sum, with the last of them: half the price twice reads as said twice. */
function sumsToTell(orders: StoredOrder[], paise?: number) {
  const things = Map.groupBy(orders, ({ id, items: [item] }) => {
    if (item?.sold === 'ticket') return item.ref;
    return item?.sold && sold[item.sold]?.payments ? item.productId : id;
  });
  const sumOf = (parts: StoredOrder[]) =>
    parts.reduce((sum, { totalPaise, refundedPaise }) => sum + totalPaise - refundedPaise, 0);
  return new Map([...things.values()].map((parts) => [parts.at(-1)!, paise ?? sumOf(parts)]));
}

function sendBack(
  world: World,
  order: StoredOrder,
  { paise, reason, by, byItself, why, sellerKnows, bothKnow }: Refund,
  toldPaise = 0,
) {
  if (!order.paidAt || order.status === 'refunded')
    refuse(409, 'refund.nothing_left', 'There is nothing to refund');
  const leftPaise = order.totalPaise - order.refundedPaise;
  if (paise !== undefined && !(Number.isInteger(paise) && paise > 0 && paise <= leftPaise))
    refuse(422, 'refund.amount', 'This amount cannot be refunded', { leftPaise });

  const backPaise = paise ?? leftPaise;
  order.refundedPaise += backPaise;
  // What goes back by hand meanwhile is not owed again once the parcel of a return is due.
  const back = order.parcel?.return;
  if (back?.refundDuePaise) back.refundDuePaise = Math.max(0, back.refundDuePaise - backPaise);
  if (backPaise > 0) writeRefund(world, order, { paise: backPaise, reason, byId: by.id });
  if (toldPaise > 0 && !bothKnow)
    tellOfOrder(world, order, 'refunded', toldPaise, { sellerKnows, by: byItself ? undefined : by, why });
  if (backPaise === leftPaise) {
    setStatus(order, 'refunded');
    const coupon = order.communityId && couponOfOrder(communityBy(world, order.communityId), order);
    if (coupon) coupon.usedCount = Math.max(0, coupon.usedCount - 1);
    // While they had its group with this purchase, their plan for it rested. It goes on only once they say so.
    const resting = subscriptionsOf(world).filter(
      (plan) =>
        plan.buyerId === order.buyerId &&
        plan.status === 'paused' &&
        !plan.invoices.some(({ id }) => id === order.id) &&
        isInside(world, plan),
    );
    for (const sale of salesOf(world, order)) {
      const { community, item, buyer } = sale;
      sold[item.sold]?.ends?.(sale);
      if (community) forgetSale(world, community, item.productId, buyer.id, order.paidAt);
    }
    undoAll(world, order);
    // What stands behind the time that it had brought moves up.
    for (const plan of subscriptionsOf(world))
      if (plan.buyerId === order.buyerId && cutTime(plan, order.id)) endWithTime(world, plan);
    for (const plan of resting) if (!isInside(world, plan)) tellOver(world, plan);
  }
  return { order, backPaise };
}

/** Sends several payments back. What was sold hears of it once all of them are. */
export function refundOrders(world: World, orders: StoredOrder[], refund: Refund) {
  const sums = sumsToTell(orders, refund.paise);
  for (const { order, backPaise } of orders.map((each) => sendBack(world, each, refund, sums.get(each))))
    for (const sale of salesOf(world, order)) sold[sale.item.sold]?.refunded?.(sale, refund.by, backPaise);
}

/** Sends money back, never more than is left. Once all is back, the buyer no longer has the thing. */
export function refundOrder(world: World, orderId: string, refund: Refund) {
  const order = orderBy(world, orderId);
  refundOrders(world, [order], refund);
  return order;
}

/** The payments for the same work of which something is left; none for what is never paid in parts. */
export const workPayments = (world: World, order: StoredOrder) =>
  salesOf(world, order)
    .flatMap((sale) => sold[sale.item.sold]?.payments?.(sale) ?? [])
    .filter(({ paidAt, status }) => paidAt && status !== 'refunded');
