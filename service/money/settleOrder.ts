import { indiaDate } from '@/contract/agreed/indiaDates';
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import { recordSale } from './bought';
import type { World } from '../world/World';
import { couponOfOrder } from './coupons';
import { writeSale } from './ledger';
import { sellerIn } from './sellerIn';
import { salesOf, sold } from './sold';
import { setStatus } from './StoredOrder';
import { orderBy } from './storedOrders';
import { tellOfOrder } from './tellOfOrder';

/*
 * Orders and bills:
 *
 * 1. An order is paid once, however late or often the bank or Google says so.
 * 2. What it buys is looked at again when its payment comes: it may have been removed, sold out or made free. Money that
 *    buys nothing any more, or comes a second time, goes back by itself: the app has promised it.
 * 3. A creator hears of each sale, but not of each payment of a plan.
 * 4. A bill keeps the name and the GST number under which it was issued. It names the buyer's firm if they want that, and
 *    so do the next ones for the same thing.
 * 5. What people bought stays open to them after a ban, or when their plan for the community ends: courses, programs,
 *    files and series of tests.
 * 6. A paused community goes on giving what was paid for, and lets people out, but sells and posts nothing new.
 * 7. An order that was paid back in full gives back its use of a discount.
 * 8. Beside each sum that was paid, its buyer and its seller read what has gone back of it.
 */

const invoicesOf = keptFor((_world: World) => ({ last: 1000 }));

/**
 * The only way to "paid". An order that is paid already stays as it is. That a plan `goesOn` is no news to its creator: the
 * payments of hundreds of members would bury what waits for an answer.
 */
export function settleOrder(
  world: World,
  orderId: string,
  paymentMethod: string | null = 'upi',
  { goesOn = false } = {},
) {
  const order = orderBy(world, orderId);
  if (order.paidAt) return order;
  if (order.status !== 'pending') refuse(409, 'order.closed', 'This order can no longer be paid');

  setStatus(order, 'paid');
  order.paidAt = new Date().toISOString();
  order.paymentMethod = paymentMethod;
  if (order.totalPaise > 0) {
    order.invoiceNumber = `ZM/${indiaDate().slice(0, 4)}/${++invoicesOf(world).last}`;
    order.seller = sellerIn(world, order.communityId);
  }

  const sales = salesOf(world, order);
  const coupon = sales[0]?.community && couponOfOrder(sales[0].community, order);
  if (coupon) coupon.usedCount += 1;
  for (const { community, item, buyer } of sales) {
    const isFreeTicket = item.sold === 'ticket' && item.unitPricePaise === 0;
    if (community) recordSale(community, item.productId, buyer.id, order.paidAt, isFreeTicket);
  }
  writeSale(world, order);
  tellOfOrder(world, order, 'paid', order.totalPaise, { sellerKnows: goesOn });
  for (const sale of sales) sold[sale.item.sold]?.paid(sale);
  return order;
}
