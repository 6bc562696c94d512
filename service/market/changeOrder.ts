/*
 * Lets a buyer change a paid order before it is packed: the variant of an item, the words on the
 * gift card, or the address. Each handler finds the order with myOrder, answers a repeated request
 * with the order as it stands, and only then asks mustBeUnpacked. After that it changes the stored
 * order in place and tells the sellers.
 */
import { isDeepStrictEqual } from 'node:util';

import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { marketOrderView, type StoredOrder } from '../money/StoredOrder';
import { communityBy } from '../world/access';
import { checkAddress } from './checkout';
import { myOrder, tellSellers } from './returns';
import { giveStockBack, soldOut, takeStock } from './stock';
import { productsOf } from './storedProducts';

const ORDER = '/v1/communities/{communityId}/market/orders/{orderId}';

/**
 * The code after a call counts on refuse not returning.
 */
const movedOn = () => refuse(409, 'order.moved_on', 'This order has moved on. Look at it again');

/** Once it is packed, its card is written and its label printed. */
function mustBeUnpacked({ status, parcel }: StoredOrder) {
  // A booked shipment closes the order to changes even while its status is still paid.
  if (status !== 'paid' || parcel?.shipment) movedOn();
}

on(`PUT ${ORDER}/items/{itemId}/variant`, ({ world, me, path, body }) => {
  const order = myOrder(world, me, path);
  const community = communityBy(world, path.communityId);
  const item = order.items.find(({ id }) => id === path.itemId);
  const product = productsOf(community).find(({ id }) => id === item?.productId);
  const variantId = checkText(body, 'variantId');
  const wanted = product?.variants.find(({ id }) => id === variantId);
  if (!item?.variantLabel || !wanted) return movedOn();
  // Whoever heard nothing back asks again.
  if (item.ref === wanted.id) return marketOrderView(order);
  // Stands after the check for a repeat, so that asking again for the variant already chosen
  // succeeds on a packed order too.
  mustBeUnpacked(order);
  // Compares today's prices, not what was paid: if both variants went from 49900 to 54900, the
  // swap is still even. Only when the old variant is gone does the paid price stand in.
  const pricePaise = product?.variants.find(({ id }) => id === item.ref)?.pricePaise ?? item.unitPricePaise;
  if (wanted.pricePaise !== pricePaise) movedOn();
  // The whole quantity must be there: 2 pieces with 1 in stock are refused, before any stock has
  // moved.
  if (wanted.stock < item.quantity) soldOut();
  const before = item.variantLabel;
  // Goes before the new ref is set, while the item still names the old variant. takeStock follows
  // it, for the new one.
  giveStockBack({ item });
  Object.assign(item, { ref: wanted.id, variantLabel: wanted.label });
  takeStock({ community, item });
  tellSellers(world, order, 'order.answers_changed', {
    en: `${me.displayName} would like ${wanted.label}, not ${before}`,
    hi: `${me.displayName} को ${before} नहीं, ${wanted.label} चाहिए`,
  });
  return marketOrderView(order);
});

on(`PUT ${ORDER}/gift-note`, ({ world, me, path, body }) => {
  const order = myOrder(world, me, path);
  const gift = order.parcel?.parcelGift;
  if (!gift) return movedOn();
  // An empty note is allowed, which clears the card.
  const note = checkText(body, 'note', { min: 0, max: 500 });
  if (note === gift.note) return marketOrderView(order);
  mustBeUnpacked(order);
  gift.note = note;
  tellSellers(world, order, 'order.answers_changed', {
    en: `${me.displayName} changed the words on the card`,
    hi: `${me.displayName} ने कार्ड के शब्द बदले`,
  });
  return marketOrderView(order);
});

on(`PUT ${ORDER}/address`, ({ world, me, path, body }) => {
  const order = myOrder(world, me, path);
  const { parcel } = order;
  if (!parcel?.shippingAddress) return movedOn();
  const shippingAddress = checkAddress(body.shippingAddress);
  // The checked address is a new object, so it is compared by content, not by identity.
  if (isDeepStrictEqual(shippingAddress, parcel.shippingAddress)) return marketOrderView(order);
  mustBeUnpacked(order);
  parcel.shippingAddress = shippingAddress;
  tellSellers(world, order, 'order.answers_changed', {
    en: `${me.displayName} changed the address`,
    hi: `${me.displayName} ने पता बदला`,
  });
  return marketOrderView(order);
});
