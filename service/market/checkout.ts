/*
 * Quotes a bag and turns it into an order. Both routes check the items and the code in the same
 * way and get their sums from `priceBag`, so the order costs what was quoted for the same bag.
 * They differ in trouble: a quote reports a coupon's refusal beside the prices, while an order
 * throws it.
 */
import type { Address } from '@/contract/address';
import type { Parcel } from '@/contract/marketOrders';
import type { NewMarketOrder } from '@/contract/market';
import { gstinOf } from '../creators/gstinOf';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { type AskedItem, makeOrder, placed } from '../money/makeOrder';
import { mySide, personBy } from '../world/access';
import { checkPincode } from './pincodes';
import { orderGift } from './gifts';
import { checkItems, priceBag, type PricedLine } from './priceBag';
import { soldOut } from './stock';

const codeOf = (body: { couponCode?: string }) =>
  body.couponCode && checkText(body, 'couponCode', { max: 40 });

on('POST /v1/communities/{communityId}/market/quote', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const bag = { items: checkItems(body), couponCode: codeOf(body), giftWrap: body.giftWrap === true };
  // Names the fields that must stay out of the answer; whatever else `priceBag` returns as sums
  // goes to the client.
  const { lines, automaticId: _automaticId, refusal, coupon, ...sums } = priceBag(world, community, me, bag);
  return {
    lines: lines.map(({ product: _product, quantity: _quantity, ...line }) => line),
    ...sums,
    coupon: {
      ...coupon,
      problem: refusal?.body.code,
      minOrderPaise: Number(refusal?.body.minOrderPaise) || undefined,
    },
    sellerHasGstin: gstinOf(personBy(world, community.creatorId)).gstin !== null,
  };
});

/**
 * Without `needsPhone`, a phone number may be missing but is still checked when given. A valid PIN
 * code is not enough: 560001 with Maharashtra is refused.
 */
export function checkAddress(given: Address | undefined, needsPhone = true): Address {
  const text = (field: keyof Address, min: number) => checkText(given, field, { min, max: 200 });
  const address = {
    name: text('name', 2),
    ...((needsPhone || given?.phone) && { phone: text('phone', 8) }),
    line1: text('line1', 3),
    ...(given?.line2 && { line2: text('line2', 0) }),
    city: text('city', 2),
    state: text('state', 2),
    pincode: text('pincode', 6),
  };
  const { valid, stateMismatch } = checkPincode(address.pincode, address.state);
  return valid && !stateMismatch
    ? address
    : refuse(422, 'market.pincode', 'The PIN code does not fit this address');
}

/**
 * The gift fields are left out altogether when no gift options were sent.
 */
const parcelOf = ({ shippingAddress, parcelGift: gift }: NewMarketOrder): Parcel => ({
  shipBy: null,
  tracking: null,
  return: null,
  shippingAddress: checkAddress(shippingAddress),
  ...(gift && {
    giftWrap: gift.wrap === true,
    parcelGift: {
      note: gift.note ? checkText(gift, 'note', { min: 0, max: 500 }) : '',
      hidePrice: gift.hidePrice === true,
    },
  }),
});

/**
 * Ownership is checked before stock. `refuse` has to throw, as no return follows it.
 */
function askedItem({
  product,
  productId,
  variantId,
  inStock,
  owned,
  quantity,
  unitPricePaise,
}: PricedLine): AskedItem {
  if (owned) refuse(409, 'purchase.already_owned', 'You have this already');
  if (!product || !inStock) return soldOut();
  const { kind, name, file, facts, variants } = product;
  const variantLabel = variants.find(({ id }) => id === variantId)?.label ?? null;
  const told = { kind, name, variantLabel, file, kindWord: facts.kindWord };
  return { sold: 'product', productId, ref: variantId, quantity, unitPricePaise, ...told };
}

on('POST /v1/communities/{communityId}/market/orders', ({ world, me, path, body }) => {
  // The mere presence of `gift` decides, whatever its value.
  if ('gift' in body) return placed(orderGift(world, me, path.communityId, body));
  const community = mySide(world, me, path.communityId);
  const couponCode = codeOf(body);
  const bag = { items: checkItems(body), couponCode, giftWrap: body.parcelGift?.wrap === true };
  const priced = priceBag(world, community, me, bag);
  // The items are worked out before the parcel, so a sold-out item is reported ahead of a bad
  // address. Gift wrapping is charged as part of the shipping sum.
  const asked = {
    communityId: community.id,
    items: priced.lines.map(askedItem),
    coupon: {
      code: priced.coupon.code,
      automaticId: priced.automaticId,
      discountPaise: priced.discountPaise,
    },
    shippingPaise: priced.shippingPaise + priced.giftWrapPaise,
    fromPostId: body.fromPostId && checkText(body, 'fromPostId'),
    parcel: priced.physical ? parcelOf(body) : undefined,
  };
  // Thrown after the checks above and before `makeOrder`, so a refused coupon leaves no order
  // behind.
  if (priced.refusal) throw priced.refusal;
  return placed(makeOrder(world, me, asked));
});
