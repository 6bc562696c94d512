import { indiaDate } from '@/contract/agreed/indiaDates';
import { everySecond } from '../frame/everySecond';
import { rupees } from '../frame/rupees';
import { asWritten, type Both } from '../frame/words';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { dayWords } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { communityBy } from '../world/access';
import type { World } from '../world/World';
import { groupOfPlan, openedBy } from './planAccess';
import { isBoughtForGood, restsNow } from './planGoesOn';
import { isLastPeriod, runsOnUntil } from './planTime';
import { takesNoMoney } from './stillPayable';
import { discountOf, opensNow, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

/** What is paid next, at the price that is chosen for then. */
function nextPaise(plan: StoredSubscription) {
  const product = plan.pendingChange ?? plan.product;
  return product.pricePaise - discountOf({ ...plan, product });
}

/** What a plan takes next, and when, unless nothing is taken by itself. */
export function nextPaymentOf(world: World, plan: StoredSubscription): { at: string; says: Both } | null {
  const rests = plan.status === 'paused';
  if (
    plan.imported ||
    isLastPeriod(world, plan) ||
    restsNow(world, plan) ||
    !(plan.status === 'active' || plan.status === 'trialing' || (rests && plan.pausedUntil))
  )
    return null;
  const sum = rupees(nextPaise(plan));
  const at = [plan.currentPeriodEnd, plan.pausedUntil ?? ''].toSorted().at(-1)!;
  const day = dayWords(at);
  return {
    at,
    says: {
      en: `Your next payment is ${sum} on ${day.en}.`,
      hi: `आपका अगला पेमेंट ${day.hi} को ${sum} का है।`,
    },
  };
}

/** The day of which somebody has heard: a payment that moves to another one is told anew. */
const told = new WeakMap<StoredSubscription, string>();

/** The last payment of a plan that has read as ending or paused since: its buyer was out, or had the group in another way. */
const readAsLast = new WeakMap<StoredSubscription, string>();

/** Who takes a year in place of their months often forgets to cancel these. */
function hasBegunAnother(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  const opens = (each: StoredSubscription) => openedBy(community, groupOfPlan(community, each));
  return subscriptionsOf(world).some(
    (other) =>
      other.buyerId === plan.buyerId &&
      other !== plan &&
      opensNow(other) &&
      (other.invoices.at(-1)?.issuedAt ?? '') > (plan.invoices[0]?.issuedAt ?? '') &&
      opens(other).some((group) => opens(plan).includes(group)),
  );
}

/**
 * Nobody pays for a year, more than the last time, or again after more than a month, without a word before: a discount has
 * ended, or a trial, a break or a gift lies between. Nor does whoever read that there would be no more payment, and has
 * given back what they had bought, or ended what they pay for elsewhere, or was let back in by the team, or has begun
 * another plan since that opens a group of this one. Other months ring nobody.
 */
function tellOfPayment(world: World, plan: StoredSubscription) {
  const { interval } = plan.pendingChange ?? plan.product;
  const { issuedAt: paidAt = '', amountPaise = 0 } = plan.invoices[0] ?? {};
  if (plan.cancelAtPeriodEnd || isBoughtForGood(world, plan) || restsNow(world, plan))
    readAsLast.set(plan, paidAt);
  const isExpected =
    interval === 'month' &&
    !plan.pausedUntil &&
    nextPaise(plan) <= amountPaise &&
    readAsLast.get(plan) !== paidAt &&
    paidAt > later(plan.currentPeriodEnd, -32 * DAY_MS) &&
    !hasBegunAnother(world, plan);
  const next = isExpected ? null : nextPaymentOf(world, plan);
  if (!next || hasCome(next.at) || !hasCome(later(next.at, -3 * DAY_MS))) return;
  const day = indiaDate(Date.parse(next.at));
  const community = communityBy(world, plan.communityId);
  if (told.get(plan) === day || takesNoMoney(world, community)) return;
  // Its group may end before, or soon after.
  const then: StoredSubscription = { ...plan, status: 'active', currentPeriodEnd: next.at };
  if (isLastPeriod(world, then) || runsOnUntil(world, then)) return;
  told.set(plan, day);
  notify(world, plan.buyerId, {
    type: 'subscription.payment_ahead',
    title: asWritten(groupOfPlan(community, plan)?.name ?? plan.product.name),
    body: next.says,
    communityId: plan.communityId,
    link: `/subscriptions/${plan.id}`,
    until: next.at,
  });
}

everySecond((world) => subscriptionsOf(world).forEach((plan) => tellOfPayment(world, plan)));
