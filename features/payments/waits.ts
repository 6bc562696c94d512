/*
 * Polls the server until the outcome of a payment is known or a time window closes. One loop,
 * waitFor, repeats a look; the order and plan waits differ only in what they fetch and in which
 * state they count as settled. verdictOn picks the wait from the shape of what was paid for, then
 * turns the settled record into a verdict, or into null if the window closed first.
 */
import type { OrderStatus } from '@/contract/orders';
import type { Subscription } from '@/contract/subscriptions';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { planIsLive } from '@/core/format/plans';
import { success } from '@/kit/feedback';

import type { PaidFor, Verdict } from './Checkout';

export const SETTLE_MS = 90_000;
export const POLL_MS = 2000;

export const pause = (ms: number) => new Promise<void>((done) => setTimeout(done, ms));

export const wentThrough = (status: OrderStatus) =>
  ['paid', 'packed', 'shipped', 'delivered'].includes(status);

/** Looks at least once. Null when the window ends first; a look that fails ends the wait with its error. */
export async function waitFor<Found>(look: () => Promise<Found | undefined>, windowMs: number) {
  const deadline = Date.now() + windowMs;
  for (;;) {
    const found = await look();
    if (found) return found;
    // Checked after the look, so a window of 0 still gets one look, and the last look may fall up
    // to a pause after the deadline.
    if (Date.now() >= deadline) return null;
    await pause(POLL_MS);
  }
}

export const waitForOrder = (orderId: string, windowMs = SETTLE_MS) =>
  waitFor(async () => {
    const order = await answerOf(api.GET('/v1/orders/{orderId}', { params: { path: { orderId } } }));
    // Runs at most once in a wait, since a status that went through is not pending and so ends the
    // loop.
    if (wentThrough(order.status)) success();
    return order.status === 'pending' ? undefined : order;
  }, windowMs);

const waitForPlan = (subscriptionId: string, isSettled: (plan: Subscription) => boolean, windowMs: number) =>
  waitFor(async () => {
    const { subscriptions } = await answerOf(api.GET('/v1/me/subscriptions'));
    // A plan missing from the list gives undefined, just like an unsettled one, so the wait goes
    // on.
    return subscriptions.find((plan) => plan.id === subscriptionId && isSettled(plan));
  }, windowMs);

export const waitForSubscription = (subscriptionId: string, windowMs = SETTLE_MS) =>
  waitForPlan(subscriptionId, ({ status }) => status !== 'pending', windowMs);

export const waitForMandate = (subscriptionId: string, windowMs = SETTLE_MS) =>
  waitForPlan(subscriptionId, (plan) => !plan.paymentMethodChangePending, windowMs);

const isRunning = ({ status }: Subscription) => status === 'active' || status === 'trialing';

/** A plan whose renewal was owed, once that is paid or the plan is over. */
export const waitForRenewal = (subscriptionId: string, windowMs = SETTLE_MS) =>
  waitForPlan(subscriptionId, (plan) => isRunning(plan) || !planIsLive(plan), windowMs);

/** What the server says of a payment within the window; null while it has not seen one. */
export async function verdictOn(paidFor: PaidFor, windowMs: number): Promise<Verdict | null> {
  if ('orderId' in paidFor) {
    const order = await waitForOrder(paidFor.orderId, windowMs);
    if (!order) return null;
    if (order.status === 'cancelled') return 'cancelled';
    // Pending never gets this far and cancelled is answered above, so anything else that did not
    // go through is a failure.
    return wentThrough(order.status) ? 'paid' : 'failed';
  }
  const plan =
    'renewalOf' in paidFor
      ? await waitForRenewal(paidFor.renewalOf, windowMs)
      : await waitForSubscription(paidFor.subscriptionId, windowMs);
  return plan && (planIsLive(plan) ? 'paid' : 'failed');
}
