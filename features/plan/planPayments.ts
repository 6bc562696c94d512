/*
 * Collects payment for Pro through Razorpay, one month by hand or with a mandate for renewal, and
 * reads the payments made so far. Both ways ask the checkout route with the same PRO request, let
 * the server prepare the checkout, open the Razorpay window, drop the screen reads and then wait
 * for the server to show the outcome. What the window reports does not by itself count as paid.
 */
import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { screenReads } from '@/core/api/screenReads';
import { typedKey } from '@/core/cache/typedKey';
import { rupees } from '@/core/format/rupees';
import { lookFirst } from '@/features/payments/open/lookFirst';
import { whileOpen } from '@/features/payments/open/whileOpen';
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

/** The id under which an open payment for Pro is found. */
export const PRO_ID = 'pro';

/** Pays one month of Pro by hand. */
export async function upgradePlan(start: Start, texts: Texts, onWaiting: () => void) {
  // An open payment found under PRO_ID answers at once with its own outcome, so no second order is
  // made beside it.
  const earlier = await lookFirst([PRO_ID]);
  if (earlier) return earlier.outcome;
  const route = await start(PRO);
  // A route that is done needs no Razorpay window; 'owned' becomes 'paid' and other outcomes pass
  // through unchanged.
  if (route.go === 'done') return route.outcome === 'owned' ? 'paid' : route.outcome;
  const { options, ucb } =
    route.go === 'pay' ? route : { options: checkoutOptions(PRO.kinds, PRO.checkout), ucb: null };
  // Spreading a null ucb adds nothing, so the body is then an empty object.
  const order = await answerOf(api.POST('/v1/me/plan/upgrade', { body: { ...ucb } }));
  const { orderId } = order;
  return whileOpen({ orderId }, [PRO_ID], async (mayHavePaid) => {
    const result = await openRazorpay(
      { ...order, name: NAME, description: texts.upgradeAt(rupees(order.amountPaise)) },
      options,
    );
    if (result === 'returned') mayHavePaid();
    onWaiting();
    screenReads.drop();
    const wait = waitForOrder(orderId, settleWindow(result, order.keyId, options));
    // Who comes back from paying must not read an error and pay again.
    const seen = await (result === 'returned' ? wait.catch(() => null) : wait);
    // The server's word wins: 'paid' is answered even when the window did not end with 'returned'.
    if (seen?.status === 'paid') return 'paid';
    return result === 'returned' ? 'unconfirmed' : 'cancelled';
  });
}

export const waitForPlanMandate = (windowMs: number) =>
  waitFor(async () => {
    const plan = await answerOf(api.GET('/v1/me/plan'));
    return plan.mandateStatus === 'active' ? plan : undefined;
  }, windowMs);

export async function changeRenewal(on: boolean, start: Start, texts: Texts) {
  const route = on ? await start(PRO) : null;
  // Turning on goes no further unless the route is 'pay'; turning off has no route and passes.
  if (route && route.go !== 'pay') return;
  const { checkout } = await answerOf(api.POST('/v1/me/plan/auto-renew', { body: { on, ...route?.ucb } }));
  // Without a checkout there is no window to open and no mandate to wait for.
  if (!checkout) return;
  const result = await openRazorpay(
    { ...checkout, name: NAME, description: texts.autoRenew, planMandate: true },
    route?.options,
  );
  screenReads.drop();
  await waitForPlanMandate(settleWindow(result, checkout.keyId, route?.options));
}
