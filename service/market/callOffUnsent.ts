import { everySecond } from '../frame/everySecond';
import { hasCome } from '../frame/indiaDays';
import { forgetSale, soldProduct } from '../money/bought';
import { freeHeld } from '../money/freeHeld';
import { refundOrder } from '../money/refundOrder';
import { type Sale, salesOf, sold } from '../money/sold';
import { setStatus, type StoredItem, type StoredOrder } from '../money/StoredOrder';
import { ordersOf } from '../money/storedOrders';
import { communityBy, personBy } from '../world/access';
import type { World } from '../world/World';

const NOT_SENT = { en: 'It was not sent in time', hi: 'यह समय पर नहीं भेजा गया' };

/** Its buyer has had it since the payment: a file, a course, days in a group. */
function isHad({ community, item, order, buyer }: Sale) {
  const { downloadable, opensByItself, packs = [], opens = [] } = item;
  const bought =
    community &&
    soldProduct(community, item.productId).buyers.find(
      ({ personId, boughtAt }) => personId === buyer.id && boughtAt === order.paidAt,
    );
  return downloadable || opensByItself || packs.length + opens.length + (bought?.opened?.length ?? 0) > 0;
}

/**
 * What of a parcel's order has never left its seller. Nothing where people have to look at it themselves: a courier was
 * booked and may have fetched it, or a part of a bundle is in use already.
 */
export function unsentIn(world: World, order: StoredOrder): Sale[] {
  const { status, parcel } = order;
  if (!parcel || parcel.shipment || (status !== 'paid' && status !== 'packed')) return [];
  const sales = salesOf(world, order);
  const isPartlyHad = sales.some((sale) => sale.item.kind === 'physical' && isHad(sale));
  return isPartlyHad ? [] : sales.filter((sale) => !isHad(sale));
}

const priceOf = (items: StoredItem[]) =>
  items.reduce((sum, { unitPricePaise, quantity }) => sum + unitPricePaise * quantity, 0);

/** What the buyer has stays theirs, and paid for. All else goes back, with the delivery. */
function callOff(world: World, order: StoredOrder, unsent: Sale[]) {
  const { items, discountPaise, totalPaise, refundedPaise, communityId } = order;
  const { creatorId } = communityBy(world, communityId!);
  const itemsPaise = priceOf(items);
  const hadPaise = itemsPaise - priceOf(unsent.map(({ item }) => item));
  const keptPaise = Math.round((hadPaise * (itemsPaise - discountPaise)) / (itemsPaise || 1));
  const paise = totalPaise - refundedPaise - keptPaise;
  if (paise > 0)
    refundOrder(world, order.id, {
      paise,
      reason: 'Not sent in time',
      by: personBy(world, creatorId),
      byItself: true,
      why: NOT_SENT,
    });
  if (order.status === 'refunded') return;
  setStatus(order, 'returned');
  for (const sale of unsent) {
    forgetSale(world, sale.community!, sale.item.productId, order.buyerId, order.paidAt);
    sold.product?.undone?.(sale);
  }
  freeHeld(world, creatorId);
}

everySecond((world) => {
  for (const order of ordersOf(world)) {
    if (!hasCome(order.sendBy)) continue;
    const unsent = unsentIn(world, order);
    if (unsent.length > 0) callOff(world, order, unsent);
  }
});
