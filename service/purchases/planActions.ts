import type { SubscriptionStatus } from '@/contract/subscriptions';
import { everySecond } from '../frame/everySecond';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { DEMO_KEY_ID, openPayment } from '../money/gateway';
import { subscriptionView } from '../money/groupPlans';
import { orderRecord } from '../money/makeOrder';
import { settleOrder } from '../money/settleOrder';
import { ordersOf } from '../money/storedOrders';
import { periodEnd, type StoredSubscription, subscriptionsOf } from '../money/storedSubscriptions';
import { grantsOf } from '../creators/sales';
import { communityBy } from '../world/access';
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

/** A group that also came with a purchase stays open. */
function closeGroup(world: World, { communityId, group, buyerId }: StoredSubscription) {
  const community = communityBy(world, communityId);
  const paid = community.groups.find(({ id }) => id === group?.id);
  if (paid && !grantsOf(community, buyerId).some(({ groupId }) => groupId === paid.id))
    paid.members = paid.members.filter(({ personId }) => personId !== buyerId);
}

function end(world: World, plan: StoredSubscription) {
  plan.status = 'cancelled';
  closeGroup(world, plan);
}

everySecond((world) => {
  const now = new Date().toISOString();
  for (const plan of subscriptionsOf(world)) {
    if (plan.status === 'paused' && plan.pausedUntil && plan.pausedUntil <= now)
      Object.assign(plan, { status: 'active', pausedUntil: null });
    if (plan.currentPeriodEnd > now || ![...RUNNING, 'paused'].includes(plan.status)) continue;
    if (plan.cancelAtPeriodEnd || plan.imported) end(world, plan);
    else if (plan.status === 'paused') closeGroup(world, plan);
    else if (!isSuspended(world, plan.communityId)) charge(world, plan);
  }
});

on('POST /v1/subscriptions/{subscriptionId}/pause', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, ['active']);
  if (plan.cancelAtPeriodEnd || plan.imported) cannot();
  plan.status = 'paused';
  return subscriptionView(plan);
});

on('POST /v1/subscriptions/{subscriptionId}/resume', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, ['paused']);
  Object.assign(plan, { status: 'active', pausedUntil: null });
  if (Date.parse(plan.currentPeriodEnd) <= Date.now()) charge(world, plan);
  return subscriptionView(plan);
});

/** What is paid for runs to its end. */
on('POST /v1/subscriptions/{subscriptionId}/cancel', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, [...RUNNING, 'paused', 'past_due', 'grace']);
  if (Date.parse(plan.currentPeriodEnd) <= Date.now()) end(world, plan);
  else if (plan.status === 'paused') plan.status = 'active';
  Object.assign(plan, { cancelAtPeriodEnd: true, pendingChange: null, pausedUntil: null, saveOffer: null });
  return subscriptionView(plan);
});

on('POST /v1/subscriptions/{subscriptionId}/save-offer/accept', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, ['active']);
  const offer = plan.saveOffer ?? cannot();
  plan.saveOffer = null;
  if (offer.kind === 'discount') plan.discount = { percent: offer.percent, cyclesLeft: offer.cycles };
  else {
    let until = plan.currentPeriodEnd;
    for (let month = 0; month < offer.months; month++) until = periodEnd(until, 'month');
    Object.assign(plan, { status: 'paused', pausedUntil: until });
  }
  return subscriptionView(plan);
});

/** A new mandate. It pays at once what the old one could not. */
on('POST /v1/subscriptions/{subscriptionId}/payment-method', ({ world, me, path }) => {
  const plan = changeable(world, me, path.subscriptionId, [...RUNNING, 'paused', ...UNPAID]);
  const amountPaise = plan.product.pricePaise - discountOf(plan);
  plan.paymentMethodChangePending = true;
  const razorpaySubscriptionId = openPayment(world, 'sub', `mandate_${plan.id}`, {
    payerId: me.id,
    name: plan.product.name,
    amountPaise,
    isOpen: () => plan.paymentMethodChangePending && plan.status !== 'cancelled',
    paid() {
      Object.assign(plan, { paymentMethodChangePending: false, imported: false });
      if (UNPAID.includes(plan.status)) charge(world, plan);
    },
    failed: () => undefined,
  });
  return { keyId: DEMO_KEY_ID, amountPaise, productName: plan.product.name, razorpaySubscriptionId };
});
