import { randomInt } from 'node:crypto';
import type { OrderCheckout, PlacedOrder } from '@/contract/orders';
import { nextId } from '../frame/ids';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { closeOrder, givesWay } from './closeOrder';
import { DEMO_KEY_ID, openPayment } from './gateway';
import { settleOrder } from './settleOrder';
import { holdAll } from './sold';
import { isStillPayable, mustBePayable } from './stillPayable';
import { nameOf, type SoldKind, type StoredItem, type StoredOrder } from './StoredOrder';
import { ordersOf } from './storedOrders';

type Needed = 'sold' | 'kind' | 'productId' | 'name' | 'unitPricePaise';

export type AskedItem = Pick<StoredItem, Needed> & Partial<Omit<StoredItem, Needed>>;

/** Prices come from the area's own records, never from the request. */
export interface AskedOrder {
  communityId: string | null;
  items: AskedItem[];
  coupon?: { code: string | null; automaticId?: string; discountPaise: number } | null;
  /** Delivery and wrapping. */
  shippingPaise?: number;
  fromPostId?: string | null;
  parcel?: StoredOrder['parcel'];
}

/** An unpaid order that is not kept anywhere yet. */
export function orderRecord(buyerId: string, asked: AskedOrder): StoredOrder {
  const { communityId, coupon, parcel, shippingPaise = 0, fromPostId = null } = asked;
  const plain = {
    quantity: 1,
    ref: null,
    variantLabel: null,
    kindWord: null,
    file: null,
    downloadable: false,
  };
  const items = asked.items.map((item) => ({ id: nextId(), ...plain, ...item }));
  const itemsPaise = items.reduce((sum, item) => sum + item.unitPricePaise * item.quantity, 0);
  const discountPaise = Math.min(coupon?.discountPaise ?? 0, itemsPaise);
  return {
    id: nextId(),
    number: `Z${randomInt(1_000_000, 10_000_000)}`,
    status: 'pending',
    buyerId,
    communityId,
    items,
    discountPaise,
    shippingPaise,
    totalPaise: itemsPaise - discountPaise + shippingPaise,
    refundedPaise: 0,
    couponCode: coupon?.code ?? null,
    automaticId: coupon?.automaticId,
    paymentMethod: null,
    createdAt: new Date().toISOString(),
    paidAt: null,
    invoiceNumber: null,
    fromPostId,
    abandoned: false,
    events: [],
    parcel,
  };
}

/** Whoever fills a bag says each time whether a firm pays for it, and Pro is billed to the number that its creator has now. */
const ASKED_ANEW: SoldKind[] = ['product', 'gift', 'pro'];

/** The firm that one payment is billed to pays the next ones for the same thing, too: further parts, months, or times. */
export function firmBefore(world: World, { buyerId, items: [item] }: StoredOrder) {
  if (!item || ASKED_ANEW.includes(item.sold)) return undefined;
  const isSame = ({ items: [each] }: StoredOrder) =>
    each?.sold === item.sold && each.productId === item.productId;
  return ordersOf(world).findLast((each) => each.buyerId === buyerId && each.paidAt && isSame(each))
    ?.invoiceBuyer;
}

/** Lets the gateway take the order's money. A plan's first payment goes by the plan's id. */
export function paymentFor(world: World, order: StoredOrder, subscriptionId?: string) {
  return openPayment(world, subscriptionId ? 'sub' : 'order', subscriptionId ?? order.id, {
    payerId: order.buyerId,
    name: nameOf(order),
    amountPaise: order.totalPaise,
    isOpen: () => isStillPayable(world, order),
    paid: () => settleOrder(world, order.id, 'upi'),
    failed: () => closeOrder(world, order, 'failed'),
  });
}

export const checkoutOf = (world: World, order: StoredOrder): OrderCheckout => ({
  orderId: order.id,
  keyId: DEMO_KEY_ID,
  amountPaise: order.totalPaise,
  razorpayOrderId: paymentFor(world, order),
  product: { name: nameOf(order) },
});

const termsOf = ({ items, totalPaise, couponCode }: StoredOrder) =>
  [
    totalPaise,
    couponCode,
    ...items.map(({ productId, ref, quantity }) => `${quantity} ${productId} ${ref}`).toSorted(),
  ].join();

/**
 * Asked again for the same unpaid things it gives the same order; otherwise those earlier ones are given up that have
 * any of its things. With nothing to pay the order is settled at once and has no checkout.
 */
export function makeOrder(world: World, buyer: Person, asked: AskedOrder) {
  const order = orderRecord(buyer.id, asked);
  order.invoiceBuyer = firmBefore(world, order);
  mustBePayable(world, order);
  const earlier = ordersOf(world).filter((each) => each.buyerId === buyer.id && givesWay(each, order.items));
  const same = earlier.find((each) => each.status === 'pending' && termsOf(each) === termsOf(order));
  if (same) {
    Object.assign(same, { parcel: order.parcel, invoiceBuyer: order.invoiceBuyer });
    return { order: same, checkout: checkoutOf(world, same) };
  }
  for (const each of earlier) closeOrder(world, each, 'abandoned');

  holdAll(world, order);
  ordersOf(world).push(order);
  if (order.totalPaise > 0) return { order, checkout: checkoutOf(world, order) };
  return { order: settleOrder(world, order.id, null), checkout: null };
}

export const placed = ({ order, checkout }: ReturnType<typeof makeOrder>): PlacedOrder =>
  checkout ? { ...checkout, free: false } : { orderId: order.id, free: true };
