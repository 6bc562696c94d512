import type { SubscriptionStatus } from '@/contract/subscriptions';
import { everySecond } from '../frame/everySecond';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { isRefused, refuse } from '../frame/Refusal';
import { asWritten, type Words } from '../frame/words';
import { hasCome } from '../learning/indiaDays';
import { DEMO_KEY_ID, openPayment } from '../money/gateway';
import { stopRenewing } from '../money/endPlans';
import { subscriptionView } from '../money/groupPlans';
import { orderRecord } from '../money/makeOrder';
import { hasClassAtStake } from '../money/classAtStake';
import { tellOfPayment } from '../money/nextPayment';
import { closeAccess, groupOfPlan, isLastPeriod, runsOnUntil } from '../money/planAccess';
import { mustBeInFirst, mustGoOn, mustHavePlace } from '../money/planGoesOn';
import { timesOf } from '../money/planTime';
import { settleOrder } from '../money/settleOrder';
import { takesNoMoney } from '../money/stillPayable';
import { ordersOf } from '../money/storedOrders';
import {
  accessEnd,
  discountOf,
  isLive,
  movedEnd,
  opensNow,
  type StoredSubscription,
  subscriptionsOf,
} from '../money/storedSubscriptions';
import { dayAndClock } from '../people/beforeStart';
import { notify } from '../people/notifications';
import { communityBy, groupMember, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import { waitingDates } from '../world/standStill';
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

/** Its buyer is in, and has to do something to stay. */
const owesNow = ({ status, imported, isClosed }: StoredSubscription) =>
  !isClosed && (imported || status === 'past_due' || status === 'grace');

/** Takes one period's money through the plan's mandate. What is charged has to have a place: see `mustGoOn`. */
function charge(world: World, plan: StoredSubscription) {
  const { name, pricePaise: unitPricePaise } = plan.product;
  const order = orderRecord(plan.buyerId, {
    communityId: plan.communityId,
    items: [
      { sold: 'plan', kind: 'subscription', productId: plan.productId, name, unitPricePaise, ref: plan.id },
    ],
    coupon: { code: null, discountPaise: discountOf(plan) },
  });
  // The firm that one payment is billed to pays the next ones, too.
  order.invoiceBuyer = ordersOf(world).find((each) => each.id === plan.invoices[0]?.id)?.invoiceBuyer;
  const { id } = keep(ordersOf(world), order);
  const goesOn = !plan.isClosed && plan.invoices.length > 0;
  settleOrder(world, id, plan.route === 'store' ? 'play' : 'upi', { goesOn });
  if (plan.discount && --plan.discount.cyclesLeft === 0) plan.discount = null;
  Object.assign(plan, { state: undefined, accessUntil: null, graceEndsAt: null, imported: false });
}

function end(world: World, plan: StoredSubscription) {
  plan.status = 'cancelled';
  closeAccess(world, plan);
}

/** Its group has filled up while it rested, or its community is closed to them: it rests on, and costs nothing. */
function restOn(world: World, plan: StoredSubscription) {
  const isOutside = isRefused(() => mustBeInFirst(communityBy(world, plan.communityId), plan.buyerId));
  Object.assign(plan, { status: 'paused', pausedUntil: null });
  notify(world, plan.buyerId, {
    type: 'subscription.rests',
    title: asWritten(subscriptionView(world, plan).product.name),
    body: isOutside
      ? 'Join the community again to go on with this plan. It is paused now, and nothing was charged.'
      : 'There is no place in the group now. Your plan stays paused, and nothing was charged.',
    communityId: plan.communityId,
    link: isOutside ? `/community/${plan.communityId}` : `/subscriptions/${plan.id}`,
  });
}

const OVER = 'Your time is over, so this is closed to you now';

function tellUnpaid(world: World, plan: StoredSubscription, body: Words) {
  const { id: communityId, name } = communityBy(world, plan.communityId);
  // The plan for a whole community has its name.
  const names = new Set([name, subscriptionView(world, plan).product.name]);
  notify(world, plan.buyerId, {
    type: 'subscription.unpaid',
    title: asWritten(...names),
    body,
    communityId,
    link: `/subscriptions/${plan.id}`,
  });
}

/** Its renewal failed, and there is some time left to pay. They hear each day once. */
function askToPay(world: World, plan: StoredSubscription) {
  const day = accessEnd(plan);
  if (plan.toldUnpaid === day) return;
  plan.toldUnpaid = day;
  const until = dayAndClock(day);
  const [en, hi] = plan.imported ? ['', ''] : ['Your payment did not go through. ', 'आपका पेमेंट नहीं हो पाया। '];
  const [and, aur] = hasClassAtStake(world, plan)
    ? [' and to keep your class', ' और अपनी क्लास बनाए रखने']
    : ['', ''];
  tellUnpaid(world, plan, {
    en: `${en}Pay by ${until.en} to stay in${and}`,
    hi: `${hi}जुड़े रहने${aur} के लिए ${until.hi} तक पेमेंट करें`,
  });
}

function isInside(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  const group = groupOfPlan(community, plan);
  return Boolean(group ? groupMember(group, plan.buyerId) : membershipOf(community, plan.buyerId));
}

/** The price that its buyer has chosen for the time from then on. */
function takeUpChange(plan: StoredSubscription) {
  if (!plan.pendingChange || !hasCome(plan.pendingChange.startsAt)) return;
  const { startsAt: _startsAt, ...product } = plan.pendingChange;
  Object.assign(plan, { product, pendingChange: null });
}

/** What becomes of a plan whose paid time is over. The first that holds decides. */
function followUp(world: World, plan: StoredSubscription) {
  if (takesNoMoney(world, communityBy(world, plan.communityId))) return;
  const isLast = isLastPeriod(world, plan);
  const isRunning = RUNNING.includes(plan.status);
  if (isLast || plan.imported || !isRunning) {
    if (opensNow(plan)) {
      if (owesNow(plan) && !isLast) askToPay(world, plan);
      return;
    }
    const wasIn = isInside(world, plan);
    if (isLast || plan.imported) end(world, plan);
    else closeAccess(world, plan);
    // Another plan, or a purchase, may keep them in.
    if (wasIn && !isInside(world, plan)) tellUnpaid(world, plan, OVER);
    return;
  }
  const lastDay = runsOnUntil(world, plan);
  if (lastDay) {
    if (plan.isClosed) end(world, plan);
    else plan.currentPeriodEnd = lastDay;
    return;
  }
  if (!isRefused(() => mustHavePlace(world, plan))) charge(world, plan);
  // Nobody could go on with it here.
  else if (plan.route === 'store') end(world, plan);
  else restOn(world, plan);
}

const DAYS = ['currentPeriodEnd', 'trialEndsAt', 'pausedUntil', 'accessUntil', 'graceEndsAt'] as const;

waitingDates.push((world, { id }, moved) => {
  for (const plan of subscriptionsOf(world)) {
    if (plan.communityId !== id) continue;
    for (const day of DAYS) Object.assign(plan, { [day]: moved(plan[day]) });
    const { pendingChange } = plan;
    if (pendingChange) plan.pendingChange = { ...pendingChange, startsAt: moved(pendingChange.startsAt) };
    for (const time of timesOf(plan))
      Object.assign(time, { from: moved(time.from), until: moved(time.until) });
  }
});

everySecond((world) => {
  for (const plan of subscriptionsOf(world)) {
    takeUpChange(plan);
    if (plan.status === 'paused' && hasCome(plan.pausedUntil))
      Object.assign(plan, { status: 'active', pausedUntil: null });
    if (hasCome(plan.currentPeriodEnd) && plan.status !== 'pending' && isLive(plan)) followUp(world, plan);
    tellOfPayment(world, plan);
  }
});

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
  if (hasCome(plan.currentPeriodEnd)) end(world, plan);
  stopRenewing(plan);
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
