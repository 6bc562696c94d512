import { refuse } from '../frame/Refusal';
import { forgetSale } from '../creators/sales';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { writeRefund } from './ledger';
import { salesOf, sold, undoAll } from './sold';
import { setStatus } from './StoredOrder';
import { orderBy } from './storedOrders';
import { tellOfOrder } from './tellOfOrder';

interface Refund {
  /** All that is left, unless given. */
  paise?: number;
  reason: string;
  /** Who decided it. Whether they may is the caller's to check. */
  by: Person;
  /** The seller hears of many refunds at once, in another way. */
  sellerKnows?: boolean;
}

/** Sends money back, never more than is left. Once all is back, the buyer no longer has the thing. */
export function refundOrder(world: World, orderId: string, { paise, reason, by, sellerKnows }: Refund) {
  const order = orderBy(world, orderId);
  if (!order.paidAt || order.status === 'refunded')
    refuse(409, 'refund.nothing_left', 'There is nothing to refund');
  const leftPaise = order.totalPaise - order.refundedPaise;
  if (paise !== undefined && !(Number.isInteger(paise) && paise > 0 && paise <= leftPaise))
    refuse(422, 'refund.amount', 'This amount cannot be refunded', { leftPaise });

  const backPaise = paise ?? leftPaise;
  order.refundedPaise += backPaise;
  if (backPaise > 0) {
    writeRefund(world, order, { paise: backPaise, reason, byId: by.id });
    tellOfOrder(world, order, 'refunded', backPaise, sellerKnows);
  }
  const sales = salesOf(world, order);
  if (backPaise === leftPaise) {
    setStatus(order, 'refunded');
    for (const { community, item, buyer } of sales)
      if (community) forgetSale(community, item.productId, buyer.id);
    undoAll(world, order);
  }
  for (const sale of sales) sold[sale.item.sold]?.refunded?.(sale, by, backPaise);
  return order;
}
