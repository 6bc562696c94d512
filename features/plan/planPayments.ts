import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { screenReads } from '@/core/api/screenReads';
import { rupees } from '@/core/format/rupees';
import type { PaidFor } from '@/features/payments/Checkout';
import { openRazorpay, settleWindow } from '@/features/payments/openRazorpay';
import { checkoutOptions } from '@/features/payments/route/payRoute';
import type { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { waitFor, waitForOrder } from '@/features/payments/waits';
import type { Strings } from '@/strings/Strings';

type Start = ReturnType<typeof useCheckoutRoute>['start'];
type Texts = Strings['growth']['plan'];

const NAME = 'zelmora Pro';
const PRO = { productId: null, kinds: ['custom_service'], checkout: 'pro_plan' } as const;

export const planPaymentsQuery = () =>
  queryOptions({
    queryKey: typedKey('me', 'plan', 'payments'),
    queryFn: async () => (await answerOf(api.GET('/v1/me/plan/payments'))).payments,
  });

export interface UpgradeEnd {
  outcome: 'paid' | 'unconfirmed' | 'cancelled';
  /** None when it ended in Google Play. */
  paidFor?: PaidFor;
}

/** Pays one month of Pro by hand. */
export async function upgradePlan(start: Start, texts: Texts, onWaiting: () => void): Promise<UpgradeEnd> {
  const route = await start(PRO);
  if (route.go === 'done') return { outcome: route.outcome === 'owned' ? 'paid' : route.outcome };
  const { options, ucb } =
    route.go === 'pay' ? route : { options: checkoutOptions(PRO.kinds, PRO.checkout), ucb: null };
  const order = await answerOf(api.POST('/v1/me/plan/upgrade', { body: { ...ucb } }));
  const result = await openRazorpay(
    { ...order, name: NAME, description: texts.upgradeAt(rupees(order.amountPaise)) },
    options,
  );
  onWaiting();
  screenReads.drop();
  const wait = waitForOrder(order.orderId, settleWindow(result, order.keyId, options));
  // Who comes back from paying must not read an error and pay again.
  const seen = await (result === 'returned' ? wait.catch(() => null) : wait);
  if (seen?.status === 'paid') return { outcome: 'paid' };
  return result === 'returned'
    ? { outcome: 'unconfirmed', paidFor: { orderId: order.orderId } }
    : { outcome: 'cancelled' };
}

export const waitForPlanMandate = (windowMs: number) =>
  waitFor(async () => {
    const plan = await answerOf(api.GET('/v1/me/plan'));
    return plan.mandateStatus === 'active' ? plan : undefined;
  }, windowMs);

export async function changeRenewal(on: boolean, start: Start, texts: Texts) {
  const route = on ? await start(PRO) : null;
  if (route && route.go !== 'pay') return;
  const { checkout } = await answerOf(api.POST('/v1/me/plan/auto-renew', { body: { on, ...route?.ucb } }));
  if (!checkout) return;
  const result = await openRazorpay(
    { ...checkout, name: NAME, description: texts.autoRenew, planMandate: true },
    route?.options,
  );
  screenReads.drop();
  await waitForPlanMandate(settleWindow(result, checkout.keyId, route?.options));
}
