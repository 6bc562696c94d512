import { everySecond } from '../frame/everySecond';
import { keep, keptFor } from '../frame/keptFor';
import { isRefused } from '../frame/Refusal';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { isLeaving } from '../signIn/enter';
import { communityBy, groupMember, isStaff, membershipOf, personBy } from '../world/access';
import { waitingDates } from '../world/standStill';
import type { World } from '../world/World';
import { allGrantsOf } from './bought';
import { firmBefore, orderRecord } from './makeOrder';
import { closeAccess, groupOfPlan, lastDayInside } from './planAccess';
import { hasAllAnyway, isBoughtForGood, isInAnyway, mustBeInFirst, mustHavePlace } from './planGoesOn';
import { settleOrder } from './settleOrder';
import { takesNoMoney } from './stillPayable';
import { ordersOf } from './storedOrders';
import {
  discountOf,
  isLive,
  MONTHS,
  monthsLater,
  movedEnd,
  opensNow,
  payDayFrom,
  type StoredSubscription,
  subscriptionsOf,
} from './storedSubscriptions';
import { askToPay, tellOfRest, tellOver } from './tellOfPlan';

/*
 * Paid time, in twelve sentences. Others have theirs: the creator's list at the head of `communities/paidElsewhere.ts`,
 * rewards for friends at that of `people/referralPrograms.ts`.
 *
 * 1. A plan opens its group until its last paid day. Whoever pays for a community again is in its groups as before.
 * 2. Each payment, each gift, each bundle and each pass adds its time behind what is there.
 * 3. On the last paid day the next period is paid by itself, until the member cancels.
 * 4. Nothing is taken for a group that is closed to them, is full, has ended, or is paid for in another way, for good or
 *    for a month at least: the plan rests, or ends.
 * 5. When a group, or its member's own time in a paid community, ends before half of the next period, the last days are
 *    free.
 * 6. Who owes a payment stays in until the day that they were told, and may still pay later, unless they are in by then
 *    without it.
 * 7. While nobody can pay, no day counts, and nobody is put out.
 * 8. Whoever cancels, leaves (also by cancelling a paid community, at its end) or is taken out keeps the time that is
 *    paid, and never pays again, also not through Google Play. Whom the team lets back in by then goes on as before.
 * 9. A group that becomes free, or whose creator's account is gone, ends its plans, and keeps its members, who
 *    hear of it.
 * 10. A gift is paid time that doesn't renew, and waits thirty days for its friend before the money goes back.
 * 11. Money that goes back in full takes along what is left of its own time, and a part takes nothing.
 * 12. Who got back more than half of their last payment isn't charged again.
 */

/** The time that one payment, one gift, or the creator's list has brought. */
interface PlanTime {
  of: string;
  from: string;
  until: string;
}

/** The time that the creator's list has brought. */
export const LIST = 'list';

/** Each stands behind the one before. */
export const timesOf = keptFor(({ invoices: [last], currentPeriodEnd }: StoredSubscription): PlanTime[] =>
  last ? [{ of: last.id, from: last.issuedAt, until: currentPeriodEnd }] : [],
);

/** Behind what is there, or from now on. */
export function addTime(plan: StoredSubscription, of: string, months: number) {
  const times = timesOf(plan);
  const from = [plan.currentPeriodEnd, new Date().toISOString()].toSorted().at(-1)!;
  plan.payDay = payDayFrom(from, plan.payDay);
  const until = monthsLater(from, months, plan.payDay);
  plan.currentPeriodEnd = until;
  const last = times.at(-1);
  // Two bundles in one order go back together.
  if (last?.of === of) last.until = until;
  else times.push({ of, from, until });
}

/** Months of a gift or a bundle. They pay what its owner owed, and then it doesn't renew. */
export function giveTime(plan: StoredSubscription, of: string, months: number) {
  if (plan.status === 'past_due' || plan.status === 'grace')
    Object.assign(plan, {
      status: 'active',
      state: undefined,
      accessUntil: null,
      graceEndsAt: null,
      toldUnpaid: undefined,
      cancelAtPeriodEnd: true,
    });
  addTime(plan, of, months);
}

/**
 * A time ends on another day, and what stands behind it moves along, up to the day that a list names. What has passed of
 * it stays as it was. Says whether anything has moved.
 */
export function moveEnd(plan: StoredSubscription, of: string, until: string) {
  const times = timesOf(plan);
  const at = times.findIndex((time) => time.of === of);
  const time = times[at];
  if (!time) return false;
  const [from, end] = [Date.parse(time.from), Date.parse(time.until)];
  const ms = Math.max(from, Math.min(Date.now(), end), Date.parse(until)) - end;
  const moved = (day: string) => later(day, ms);
  time.until = moved(time.until);
  for (const each of times.slice(at + 1)) {
    const isFixed = each.of === LIST && each.from < each.until;
    each.from = moved(each.from);
    if (isFixed) return ms !== 0;
    each.until = moved(each.until);
  }
  plan.currentPeriodEnd = moved(plan.currentPeriodEnd);
  return ms !== 0;
}

/** Money that goes back in full takes along what is left of its own time. */
export const cutTime = (plan: StoredSubscription, of: string) => moveEnd(plan, of, new Date(0).toISOString());

export const lastDayOf = (plan: StoredSubscription, of: string) =>
  timesOf(plan).find((time) => time.of === of)?.until ?? null;

/** Its group ends for everybody, or for its buyer with their plan for the community. */
function groupEnd(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  const group = groupOfPlan(community, plan);
  const days = group ? [group.endsAt, lastDayInside(world, community, plan.buyerId)] : [];
  return { archivedAt: group?.archivedAt, endsAt: days.flatMap((day) => day ?? []).toSorted()[0] };
}

/**
 * A group asks for no more money once it is archived, ends within the paid time, or has been bought for good: its plans
 * end with what is paid.
 */
export function isLastPeriod(world: World, plan: StoredSubscription) {
  if (plan.cancelAtPeriodEnd || isBoughtForGood(world, plan)) return true;
  const { archivedAt, endsAt } = groupEnd(world, plan);
  return Boolean(archivedAt || (endsAt && endsAt <= plan.currentPeriodEnd));
}

/**
 * Nobody is charged for a time of which their group is there for less than half: the plan runs on to the group's end. What
 * has rested is paid from today on.
 */
export function runsOnUntil(world: World, plan: StoredSubscription) {
  const isCharged = (plan.status === 'active' || plan.status === 'trialing') && !plan.imported;
  if (!isCharged || isLastPeriod(world, plan)) return null;
  const { endsAt } = groupEnd(world, plan);
  const from = [plan.currentPeriodEnd, new Date().toISOString()].toSorted().at(-1)!;
  const next = movedEnd(plan, MONTHS[(plan.pendingChange ?? plan.product).interval], from);
  const half = (Date.parse(from) + Date.parse(next)) / 2;
  return endsAt && Date.parse(endsAt) < half ? endsAt : null;
}

/** Takes one period's money through the plan's mandate. What is charged has to have a place: see `mustGoOn`. */
export function charge(world: World, plan: StoredSubscription) {
  const { name, pricePaise: unitPricePaise } = plan.product;
  const order = orderRecord(plan.buyerId, {
    communityId: plan.communityId,
    items: [
      { sold: 'plan', kind: 'subscription', productId: plan.productId, name, unitPricePaise, ref: plan.id },
    ],
    coupon: { code: null, discountPaise: discountOf(plan) },
  });
  order.invoiceBuyer = firmBefore(world, order);
  const { id } = keep(ordersOf(world), order);
  const goesOn = !plan.isClosed && plan.invoices.length > 0;
  settleOrder(world, id, plan.route === 'store' ? 'play' : 'upi', { goesOn });
  if (plan.discount && --plan.discount.cyclesLeft === 0) plan.discount = null;
  Object.assign(plan, { state: undefined, accessUntil: null, graceEndsAt: null, imported: false });
}

export function closePlan(world: World, plan: StoredSubscription) {
  plan.status = 'cancelled';
  closeAccess(world, plan);
}

/** Its buyer is in, and has to do something to stay. */
const owesNow = ({ status, imported, isClosed }: StoredSubscription) =>
  !isClosed && (imported || status === 'past_due' || status === 'grace');

/** Its buyer is in what it opens, with or without it. */
export function isInside(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  const group = groupOfPlan(community, plan);
  return Boolean(group ? groupMember(group, plan.buyerId) : membershipOf(community, plan.buyerId));
}

/** Whoever has paid in the old place is never charged here by itself: they have to hear of their last day before it. */
function askInTime(world: World, plan: StoredSubscription) {
  const { imported, buyerId, communityId, currentPeriodEnd, group } = plan;
  if (!imported || !opensNow(plan) || !hasCome(later(currentPeriodEnd, -3 * DAY_MS))) return;
  const community = communityBy(world, communityId);
  if (isLastPeriod(world, plan) || takesNoMoney(world, community)) return;
  const staysAnyway =
    isStaff(community, buyerId) ||
    allGrantsOf(community).some(
      ({ personId, groupId, until }) =>
        personId === buyerId && groupId === group?.id && (until === null || until > currentPeriodEnd),
    );
  if (isInside(world, plan) && !staysAnyway) askToPay(world, plan);
}

/** What becomes of a plan whose paid time is over. The first that holds decides. */
function followUp(world: World, plan: StoredSubscription) {
  if (takesNoMoney(world, communityBy(world, plan.communityId))) return;
  const isLast = isLastPeriod(world, plan);
  const isRunning = plan.status === 'active' || plan.status === 'trialing';
  if (isLast || plan.imported || !isRunning) {
    if (opensNow(plan)) {
      if (owesNow(plan) && !isLast && !hasAllAnyway(world, plan)) askToPay(world, plan);
      return;
    }
    const wasIn = isInside(world, plan);
    if (isLast || plan.imported) closePlan(world, plan);
    else closeAccess(world, plan);
    // Another plan, or a purchase, may keep them in.
    if (wasIn && !isInside(world, plan)) tellOver(world, plan);
    return;
  }
  const lastDay = runsOnUntil(world, plan);
  if (lastDay) {
    if (plan.isClosed) closePlan(world, plan);
    else plan.currentPeriodEnd = lastDay;
    return;
  }
  // It would only be paid beside what opens the group by now. After a break, its buyer decides about the rest of it, too.
  const isInWithout = plan.isClosed ? isInAnyway(world, plan) : hasAllAnyway(world, plan);
  // Support has closed their account: they can neither come in nor cancel, and go on with it once they are back.
  const isSpared = isInWithout || isLeaving(personBy(world, plan.buyerId));
  if (!isSpared && !isRefused(() => mustHavePlace(world, plan))) charge(world, plan);
  // Nobody could go on with it here.
  else if (plan.route === 'store') closePlan(world, plan);
  else {
    const isOutside = isRefused(() => mustBeInFirst(communityBy(world, plan.communityId), plan.buyerId));
    Object.assign(plan, { status: 'paused', pausedUntil: null });
    if (!isSpared) tellOfRest(world, plan, isOutside);
  }
}

/** The price that its buyer has chosen for the time from then on. */
function takeUpChange(plan: StoredSubscription) {
  if (!plan.pendingChange || !hasCome(plan.pendingChange.startsAt)) return;
  const { startsAt: _startsAt, ...product } = plan.pendingChange;
  Object.assign(plan, { product, pendingChange: null });
}

everySecond((world) => {
  // A community closes before its groups do: in a break of it, their plans rest.
  for (const plan of subscriptionsOf(world).toSorted((a, b) => Number(!!a.group) - Number(!!b.group))) {
    takeUpChange(plan);
    if (plan.status === 'paused' && hasCome(plan.pausedUntil))
      Object.assign(plan, { status: 'active', pausedUntil: null });
    if (hasCome(plan.currentPeriodEnd) && plan.status !== 'pending' && isLive(plan)) followUp(world, plan);
    askInTime(world, plan);
  }
});

const DAYS = ['currentPeriodEnd', 'trialEndsAt', 'pausedUntil', 'accessUntil', 'graceEndsAt'] as const;

waitingDates.push((world, { id }, moved) => {
  for (const plan of subscriptionsOf(world)) {
    if (plan.communityId !== id) continue;
    const times = timesOf(plan);
    for (const day of DAYS) Object.assign(plan, { [day]: moved(plan[day]) });
    const { pendingChange } = plan;
    if (pendingChange) plan.pendingChange = { ...pendingChange, startsAt: moved(pendingChange.startsAt) };
    for (const time of times) Object.assign(time, { from: moved(time.from), until: moved(time.until) });
  }
});
