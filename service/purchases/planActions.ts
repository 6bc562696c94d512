import type { SubscriptionStatus } from '@/contract/subscriptions';
import { everySecond } from '../frame/everySecond';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { isRefused, refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { hasCome } from '../learning/indiaDays';
import { DEMO_KEY_ID, openPayment } from '../money/gateway';
import { subscriptionView } from '../money/groupPlans';
import { orderRecord } from '../money/makeOrder';
import { closeAccess, groupOfPlan, isLastPeriod } from '../money/planAccess';
import { settleOrder } from '../money/settleOrder';
import { freeNow, mustMayBuyIn } from '../money/stillPayable';
import { ordersOf } from '../money/storedOrders';
import {
  otherPlans,
  periodEnd,
  type StoredSubscription,
  subscriptionsOf,
} from '../money/storedSubscriptions';
import { notify } from '../people/notifications';
import { communityBy, personBy } from '../world/access';
import type { Person } from '../world/Person';
import { isSuspended } from '../world/suspension';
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

const discountOf = ({ discount, product }: StoredSubscription) =>
  Math.round((product.pricePaise * (discount?.percent ?? 0)) / 100);

/** Nobody pays for a group that has closed or become free, or for a community that they may not join. */
function mustMayCharge(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  mustMayBuyIn(community, personBy(world, plan.buyerId));
  if (isLastPeriod(world, plan)) cannot();
  const group = groupOfPlan(community, plan);
  if (group && !group.price) freeNow();
  if (otherPlans(world, plan).length > 0)
    refuse(409, 'subscription.already_active', 'You have a plan for this. Go on with that one');
}

/** Takes one period's money through the plan's mandate. */
function charge(world: World, plan: StoredSubscription) {
  const { name, pricePaise: unitPricePaise } = plan.product;
  const order = orderRecord(plan.buyerId, {
    communityId: plan.communityId,
    items: [
      { sold: 'plan', kind: 'subscription', productId: plan.productId, name, unitPricePaise, ref: plan.id },
    ],
    coupon: { code: null, discountPaise: discountOf(plan) },
  });
  settleOrder(world, keep(ordersOf(world), order).id);
  if (plan.discount && --plan.discount.cyclesLeft === 0) plan.discount = null;
  Object.assign(plan, { state: undefined, accessUntil: null, graceEndsAt: null, imported: false });
}

function end(world: World, plan: StoredSubscription) {
  plan.status = 'cancelled';
  closeAccess(world, plan);
}

everySecond((world) => {
  const now = new Date().toISOString();
  for (const plan of subscriptionsOf(world)) {
    if (plan.status === 'paused' && plan.pausedUntil && plan.pausedUntil <= now)
      Object.assign(plan, { status: 'active', pausedUntil: null });
    if (plan.currentPeriodEnd > now || ![...RUNNING, 'paused'].includes(plan.status)) continue;
    if (isLastPeriod(world, plan) || plan.imported) end(world, plan);
    else if (plan.status === 'paused') closeAccess(world, plan);
    else if (!isSuspended(world, plan.communityId)) charge(world, plan);
  }
});

on('POST /v1/subscriptions/{subscriptionId}/pause', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, ['active']);
  if (isLastPeriod(world, plan) || plan.imported) cannot();
  plan.status = 'paused';
  return subscriptionView(world, plan);
});

on('POST /v1/subscriptions/{subscriptionId}/resume', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, ['paused']);
  const isOver = hasCome(plan.currentPeriodEnd);
  if (isOver) mustMayCharge(world, plan);
  Object.assign(plan, { status: 'active', pausedUntil: null });
  if (isOver) charge(world, plan);
  return subscriptionView(world, plan);
});

/** What is paid for runs to its end. */
export function cancelPlan(world: World, me: Person, subscriptionId: string) {
  const plan = changeable(world, me, subscriptionId, [...RUNNING, 'paused', 'past_due', 'grace']);
  if (hasCome(plan.currentPeriodEnd)) end(world, plan);
  else if (plan.status === 'paused') plan.status = 'active';
  Object.assign(plan, { cancelAtPeriodEnd: true, pendingChange: null, pausedUntil: null, saveOffer: null });
  return subscriptionView(world, plan);
}

on('POST /v1/subscriptions/{subscriptionId}/cancel', ({ world, me, path }) =>
  cancelPlan(world, me, path.subscriptionId),
);

on('POST /v1/subscriptions/{subscriptionId}/save-offer/accept', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, ['active']);
  const offer = subscriptionView(world, plan).saveOffer ?? cannot();
  plan.saveOffer = null;
  if (offer.kind === 'discount') plan.discount = { percent: offer.percent, cyclesLeft: offer.cycles };
  else {
    let until = plan.currentPeriodEnd;
    for (let month = 0; month < offer.months; month++) until = periodEnd(until, 'month');
    Object.assign(plan, { status: 'paused', pausedUntil: until });
  }
  notify(world, communityBy(world, plan.communityId).creatorId, {
    type: 'subscription.saved',
    title: asWritten(subscriptionView(world, plan).product.name),
    body: { en: 'A member took your offer and stays', hi: 'एक मेंबर ने आपका ऑफ़र लिया और प्लान जारी रखा' },
    communityId: plan.communityId,
    link: `/community/${plan.communityId}/renewals`,
  });
  return subscriptionView(world, plan);
});

/** A new mandate. It pays at once what the old one could not. */
on('POST /v1/subscriptions/{subscriptionId}/payment-method', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, [...RUNNING, 'paused', ...UNPAID]);
  const amountPaise = plan.product.pricePaise - discountOf(plan);
  const owes = UNPAID.includes(plan.status);
  if (owes) mustMayCharge(world, plan);
  plan.paymentMethodChangePending = true;
  const razorpaySubscriptionId = openPayment(world, 'sub', `mandate_${plan.id}`, {
    payerId: me.id,
    name: plan.product.name,
    amountPaise,
    isOpen: () =>
      plan.paymentMethodChangePending &&
      plan.status !== 'cancelled' &&
      !(owes && isRefused(() => mustMayCharge(world, plan))),
    paid() {
      Object.assign(plan, { paymentMethodChangePending: false, imported: false });
      if (UNPAID.includes(plan.status)) charge(world, plan);
    },
    failed: () => undefined,
  });
  return { keyId: DEMO_KEY_ID, amountPaise, productName: plan.product.name, razorpaySubscriptionId };
});
