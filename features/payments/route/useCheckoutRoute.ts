import type { CheckoutBilling } from '@/contract/checkout';
import type { UcbChoice } from '@/contract/orders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { PAY_PLATFORM } from '@/device/pay/payPlatform';
import type { Strings } from '@/strings/Strings';

import type { CheckoutOutcome, PayOptions } from '../Checkout';
import { mayPay } from '../openRazorpay';
import { PayBlockedError, PlayBillingUnavailableError } from '../payErrors';
import { askWithRetry, checkoutBilling, orderBilling, proPlanBilling } from './billingQuestions';
import { type CheckoutContext, needsBilling, orderRoute, type PayRoute, payRoute } from './payRoute';
import { askStateOnHost } from './usePayPrompt';

export interface CheckoutStart {
  /** Null for the Pro plan. */
  productId: string | null;
  kinds: readonly string[];
  checkout?: CheckoutContext;
  /** A bag with one line. */
  singleItem?: boolean;
}

interface OrderStart {
  orderId: string;
  kinds: readonly string[];
  checkout?: CheckoutContext;
}

/** `ucb` goes into the body of the call that makes the order or the plan. */
type Routed =
  | { go: 'pay'; options: PayOptions; ucb: UcbChoice | null }
  | { go: 'done'; outcome: Exclude<CheckoutOutcome, 'failed'> };

export type CheckoutRoute = Routed | { go: 'store' | 'split' };

type Texts = Strings['playChoice'];

const CANCELLED: Routed = { go: 'done', outcome: 'cancelled' };

function blocked(billing: CheckoutBilling | null, texts: Texts) {
  if (billing?.mode === 'price_too_low') return new PayBlockedError(texts.priceTooLow);
  return new PayBlockedError(billing && billing.mode !== 'retry' ? texts.notHere : texts.undecided);
}

async function choose(
  billing: CheckoutBilling,
  texts: Texts,
  what: { order?: boolean } = {},
): Promise<Routed> {
  const { purchaseWithChoice } = await import('./purchaseWithChoice');
  const result = await purchaseWithChoice(billing, texts, what).catch((error: unknown) => {
    throw error instanceof PlayBillingUnavailableError ? new PayBlockedError(texts.retry) : error;
  });
  if (result.kind === 'cancelled') return CANCELLED;
  if (result.kind === 'play-pending') return { go: 'done', outcome: 'unconfirmed' };
  if (result.kind === 'play') return { go: 'done', outcome: result.alreadyApplied ? 'owned' : 'paid' };
  const buyerState = await askStateOnHost();
  if (!buyerState) return CANCELLED;
  const { externalTransactionToken } = result;
  return { go: 'pay', options: { forceWeb: false }, ucb: { externalTransactionToken, buyerState } };
}

const byRazorpay = (route: PayRoute): Routed =>
  mayPay() ? { go: 'pay', options: { forceWeb: route === 'razorpay-web' }, ucb: null } : CANCELLED;

async function start({ productId, ...input }: CheckoutStart, texts: Texts): Promise<CheckoutRoute> {
  const context = { ...input, platform: PAY_PLATFORM };
  const question = async () => {
    if (input.checkout === 'pro_plan') return proPlanBilling();
    return productId ? checkoutBilling(productId) : null;
  };
  const billing = needsBilling(context) ? await askWithRetry(question) : null;
  const route = payRoute({ ...context, billing });
  if (route === 'blocked') throw blocked(billing, texts);
  if (route === 'store' || route === 'split') return { go: route };
  return route === 'ucb' && billing ? choose(billing, texts) : byRazorpay(route);
}

async function startOrder({ orderId, kinds, checkout = 'order' }: OrderStart, texts: Texts): Promise<Routed> {
  const billing = PAY_PLATFORM === 'android' ? await askWithRetry(() => orderBilling(orderId)) : null;
  const route = orderRoute({ platform: PAY_PLATFORM, kinds, checkout, billing });
  if (route === 'blocked') throw blocked(billing, texts);
  if (route !== 'ucb' || !billing) return byRazorpay(route);
  const chosen = await choose({ ...billing, productId: orderId }, texts, { order: true });
  if (chosen.go !== 'pay' || !chosen.ucb) return chosen;
  await answerOf(
    api.POST('/v1/orders/{orderId}/choice', { params: { path: { orderId } }, body: chosen.ucb }),
  );
  return { ...chosen, ucb: null };
}

/** Finds out how a purchase may be paid on this phone. It may also end here, in Google Play. */
export function useCheckoutRoute() {
  const { playChoice } = useStrings();
  return {
    /** Before the order is made. */
    start: (input: CheckoutStart) => start(input, playChoice),
    startOrder: (input: OrderStart) => startOrder(input, playChoice),
  };
}
