import type { SubscriptionStatus } from '@/contract/subscriptions';
import { on } from '../frame/on';
import { isRefused, refuse } from '../frame/Refusal';
import { hasCome } from '../frame/indiaDays';
import { stopRenewing } from '../money/endPlans';
import { DEMO_KEY_ID, openPayment } from '../money/gateway';
import { subscriptionView } from '../money/groupPlans';
import { mustGoOn } from '../money/planGoesOn';
import { charge, closePlan, isLastPeriod } from '../money/planTime';
import { discountOf, isLive, movedEnd, subscriptionsOf } from '../money/storedSubscriptions';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

const RUNNING: SubscriptionStatus[] = ['active', 'trialing'];
const UNPAID: SubscriptionStatus[] = ['past_due', 'grace', 'expired'];

export const myPlanBy = (world: World, me: Person, subscriptionId: string) =>
  subscriptionsOf(world).find(({ id, buyerId }) => id === subscriptionId && buyerId === me.id) ??
  refuse(404, 'subscription.not_found', 'This plan does not exist');

const cannot = () =>
  refuse(409, 'subscription.wrong_state', 'This cannot be done with the plan as it is now');

function changeable(world: World, me: Person, subscriptionId: string, statuses: SubscriptionStatus[]) {
  const plan = myPlanBy(world, me, subscriptionId);
  if (plan.route === 'store') refuse(409, 'subscription.store', 'Change this plan in Google Play');
  return statuses.includes(plan.status) ? plan : cannot();
}

on('POST /v1/subscriptions/{subscriptionId}/pause', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, ['active', 'paused']);
  if (isLastPeriod(world, plan) || plan.imported) cannot();
  plan.status = 'paused';
  return subscriptionView(world, plan);
});

on('POST /v1/subscriptions/{subscriptionId}/resume', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, ['paused', 'active']);
  // Another phone was faster, or the answer was lost.
  if (plan.status === 'active') return subscriptionView(world, plan);
  const isOver = hasCome(plan.currentPeriodEnd);
  if (isOver) mustGoOn(world, plan);
  Object.assign(plan, { status: 'active', pausedUntil: null });
  if (isOver) charge(world, plan);
  return subscriptionView(world, plan);
});

/** What is paid for runs to its end. */
export function cancelPlan(world: World, me: Person, subscriptionId: string) {
  const plan = myPlanBy(world, me, subscriptionId);
  if (plan.status === 'cancelled') return subscriptionView(world, plan);
  if (plan.status === 'pending' || !isLive(plan)) cannot();
  stopRenewing(plan);
  if (hasCome(plan.currentPeriodEnd)) closePlan(world, plan);
  return subscriptionView(world, plan);
}

on('POST /v1/subscriptions/{subscriptionId}/cancel', ({ world, me, path }) =>
  cancelPlan(world, me, path.subscriptionId),
);

on('POST /v1/subscriptions/{subscriptionId}/save-offer/accept', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, ['active', 'paused']);
  const isTaken = plan.saveOffer === null && !plan.cancelAtPeriodEnd && (plan.discount || plan.pausedUntil);
  if (isTaken) return subscriptionView(world, plan);
  if (plan.status === 'paused') cannot();
  const offer = subscriptionView(world, plan).saveOffer ?? cannot();
  plan.saveOffer = null;
  if (offer.kind === 'discount') plan.discount = { percent: offer.percent, cyclesLeft: offer.cycles };
  else Object.assign(plan, { status: 'paused', pausedUntil: movedEnd(plan, offer.months) });
  return subscriptionView(world, plan);
});

/** A new mandate. It pays at once what the old one could not. */
on('POST /v1/subscriptions/{subscriptionId}/payment-method', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, [...RUNNING, 'paused', ...UNPAID]);
  const amountPaise = plan.product.pricePaise - discountOf(plan);
  const owes = () => UNPAID.includes(plan.status);
  if (owes()) mustGoOn(world, plan);
  plan.paymentMethodChangePending = true;
  const razorpaySubscriptionId = openPayment(world, 'sub', `mandate_${plan.id}`, {
    payerId: me.id,
    name: plan.product.name,
    amountPaise,
    isOpen: () =>
      plan.paymentMethodChangePending &&
      plan.status !== 'cancelled' &&
      !(owes() && isRefused(() => mustGoOn(world, plan))),
    paid() {
      Object.assign(plan, { paymentMethodChangePending: false, imported: false });
      if (owes()) charge(world, plan);
    },
    failed: () => undefined,
  });
  return { keyId: DEMO_KEY_ID, amountPaise, productName: plan.product.name, razorpaySubscriptionId };
});
