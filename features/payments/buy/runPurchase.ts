import type { ProductForSale } from '@/contract/checkout';
import type { OrderCheckout, UcbChoice } from '@/contract/orders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { sourcePostOf } from '@/features/cards/offers/sourcePosts';

import type { CheckoutOutcome, PaidFor, PayOptions } from '../Checkout';
import { payAndSettle } from '../payAndSettle';
import { readAgainWhenPaid } from '../readAgainWhenPaid';
import type { CheckoutRoute, useCheckoutRoute } from '../route/useCheckoutRoute';
import type { PurchaseKind } from './productForSale';

export interface Purchase {
  product: ProductForSale;
  kind: PurchaseKind;
  couponCode?: string;
  /** What the buyer agreed to pay. */
  shownPaise: number;
  routing: ReturnType<typeof useCheckoutRoute>;
  onWaiting: () => void;
}

export interface PurchaseEnd {
  outcome: CheckoutOutcome;
  /** None when the purchase ended before an order of ours, or in Google Play. */
  paidFor?: PaidFor;
  /** The Play store itself sells the product. */
  isStores?: boolean;
}

const endOf = (route: CheckoutRoute): PurchaseEnd => ({
  outcome: route.go === 'done' ? route.outcome : 'cancelled',
  isStores: route.go === 'store',
});

/** Null when the buyer has the thing already. */
async function placeOrder({ product, couponCode }: Purchase, ucb?: UcbChoice | null) {
  const fromPostId = sourcePostOf('course', product.courseId) ?? sourcePostOf('product', product.id);
  const body = { productId: product.id, communityId: product.community?.id, couponCode, fromPostId, ...ucb };
  try {
    return await answerOf(api.POST('/v1/orders', { body }));
  } catch (error) {
    if (error instanceof ApiError && error.code === 'purchase.already_owned') return null;
    throw error;
  }
}

async function payOrder(
  { product, shownPaise, onWaiting }: Purchase,
  order: OrderCheckout,
  options: PayOptions,
) {
  const checkout = { ...order, name: order.product.name, description: product.community?.name };
  return {
    outcome: await payAndSettle(checkout, { ...options, soldIds: [product.id], shownPaise, onWaiting }),
    paidFor: { orderId: order.orderId },
  };
}

async function payPlan(
  { product, shownPaise, onWaiting }: Purchase,
  options: PayOptions,
  ucb: UcbChoice | null,
) {
  const plan = await answerOf(api.POST('/v1/subscriptions', { body: { productId: product.id, ...ucb } }));
  const description = product.community?.name;
  const checkout = { ...plan, name: plan.group?.name ?? description ?? 'zelmora', description };
  return {
    outcome: await payAndSettle(checkout, { ...options, soldIds: [product.id], shownPaise, onWaiting }),
    paidFor: { subscriptionId: plan.subscriptionId },
  };
}

function hadForFree(orderId: string): PurchaseEnd {
  readAgainWhenPaid();
  return { outcome: 'paid', paidFor: { orderId } };
}

/** Only an order knows its price with a coupon, so here the order comes first and is routed after. */
async function buyWithCoupon(purchase: Purchase): Promise<PurchaseEnd> {
  const order = await placeOrder(purchase);
  if (!order) return { outcome: 'owned' };
  if (order.free) return hadForFree(order.orderId);
  const route = await purchase.routing.startOrder({ orderId: order.orderId, kinds: [purchase.kind] });
  if (route.go === 'pay') return payOrder(purchase, order, route.options);
  return { ...endOf(route), paidFor: { orderId: order.orderId } };
}

/** One purchase, from the press to the server's word. */
export async function runPurchase(purchase: Purchase): Promise<PurchaseEnd> {
  const { product, kind, couponCode, routing } = purchase;
  const isFree = product.discountPaise === product.pricePaise;
  if ((couponCode || isFree) && kind !== 'subscription') return buyWithCoupon(purchase);
  const route = await routing.start({ productId: product.id, kinds: [kind] });
  if (route.go !== 'pay') return endOf(route);
  if (kind === 'subscription') return payPlan(purchase, route.options, route.ucb);
  const order = await placeOrder(purchase, route.ucb);
  if (!order) return { outcome: 'owned' };
  return order.free ? hadForFree(order.orderId) : payOrder(purchase, order, route.options);
}
