import type { CheckoutBilling } from '@/contract/checkout';

import type { PayOptions } from '../Checkout';

export const DIGITAL_KINDS: readonly string[] = ['course', 'digital', 'credits', 'subscription', 'tip'];

/** "mandate" is a plan's way of paying; the last three belong to an order that exists, as "cart" may. */
export type CheckoutContext = 'product' | 'cart' | 'pro_plan' | 'mandate' | 'order' | 'gift' | 'resume';

/** "ucb": the buyer chooses between Google Play and us. "split": a bag's digital lines go one by one. */
export type PayRoute = 'store' | 'razorpay-sheet' | 'razorpay-web' | 'ucb' | 'split' | 'blocked';

export interface RouteContext {
  platform: 'android' | 'ios' | 'web';
  kinds: readonly string[];
  checkout?: CheckoutContext;
  billing?: Pick<CheckoutBilling, 'mode' | 'route' | 'ucb' | 'androidSku' | 'digital'> | null;
  singleItem?: boolean;
  orderMade?: boolean;
}

export const isDigitalKind = (kind: string) => DIGITAL_KINDS.includes(kind);

/** One digital thing in a bundle makes all of it digital. */
export const routingKind = (product: { kind: string; bundleItemKinds?: readonly string[] }) =>
  product.bundleItemKinds?.some(isDigitalKind) ? 'digital' : product.kind;

export const isDigitalCheckout = ({ kinds, checkout }: Pick<RouteContext, 'kinds' | 'checkout'>) =>
  checkout === 'pro_plan' || kinds.some(isDigitalKind);

export const needsBilling = (context: RouteContext) =>
  context.platform === 'android' &&
  ['product', 'cart', 'pro_plan'].includes(context.checkout ?? 'product') &&
  isDigitalCheckout(context);

/** For a purchase that has no order yet. */
export function payRoute(context: RouteContext): PayRoute {
  const { platform, checkout, billing } = context;
  if (platform !== 'web' && billing?.route === 'store') return 'store';
  if (!isDigitalCheckout(context) || platform === 'web') return 'razorpay-sheet';
  if (platform === 'ios') return 'razorpay-web';
  if (checkout === 'mandate') return 'razorpay-sheet';
  if (!billing || billing.mode === 'retry' || billing.mode === 'price_too_low') return 'blocked';
  if (billing.ucb && billing.androidSku)
    return checkout !== 'cart' || context.singleItem || context.orderMade ? 'ucb' : 'split';
  return !billing.mode || billing.mode === 'razorpay' ? 'razorpay-web' : 'blocked';
}

/** For an order that exists. */
export function orderRoute(context: RouteContext): Exclude<PayRoute, 'store' | 'split'> {
  const { platform, billing } = context;
  const base = platform !== 'web' && isDigitalCheckout(context) ? 'razorpay-web' : 'razorpay-sheet';
  if (platform !== 'android') return base;
  if (!billing) return 'blocked';
  if (!billing.digital) return 'razorpay-sheet';
  if (billing.mode === 'retry' || billing.mode === 'price_too_low') return 'blocked';
  if (billing.ucb && billing.androidSku) return 'ucb';
  return billing.mode === 'razorpay' ? base : 'blocked';
}

/** For a payment that asks no billing question. */
export const checkoutOptions = (kinds: readonly string[], checkout: CheckoutContext): PayOptions => ({
  forceWeb: payRoute({ platform: 'android', kinds, checkout }) === 'razorpay-web',
});
