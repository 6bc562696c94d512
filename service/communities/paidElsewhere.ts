import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { isKeptOut } from '../groups/joinRequests';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import {
  endGrants,
  type Grant,
  grantsOf,
  letBuyerIn,
  longestGrant,
  soldProduct,
  tellsEnd,
} from '../money/bought';
import { endPlans } from '../money/endPlans';
import { openAccess } from '../money/planAccess';
import { isLastPeriod, lastDayOf, LIST, moveEnd, timesOf } from '../money/planTime';
import {
  accessEnd,
  isLive,
  MONTHS,
  opensNow,
  otherPlans,
  type StoredSubscription,
  subscriptionsOf,
} from '../money/storedSubscriptions';
import { groupMember, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

/*
 * Who is on the creator's list has the group until the day in the newest list, without paying here, also before it can be
 * sold. Three days before it, they are asked to pay, or hear that it ends. A plan here that renews takes its next payment
 * after that day. Behind one that ends by itself, and behind a purchase that the group comes with, the list waits.
 */

const isOwed = ({ status }: StoredSubscription) => status === 'past_due' || status === 'grace';

const perMonth = ({ pricePaise, interval }: StoredSubscription['product']) => pricePaise / MONTHS[interval];

interface PaidTime {
  groupId: string;
  until: string;
}

export const isForSale = (group: StoredGroup): group is StoredGroup & { productId: string } =>
  !!group.price && !!group.productId && !group.archivedAt;

/** Its creator is not verified yet. */
export const waitsForSale = (group: StoredGroup) => !!group.waitingPricePaise && !group.archivedAt;

/** A number can move on to other accounts: it has paid for one person, as long as that one is here. */
export function whoPaidAs(world: World, phone: string | null, productId: string | null) {
  const buyers = subscriptionsOf(world)
    .filter((plan) => plan.paidAs === phone && plan.productId === productId)
    .map(({ buyerId }) => personBy(world, buyerId));
  return buyers.find((buyer) => buyer.phone);
}

/** Who is listed by their new number has left the old one on that list to whoever has it now, as in a family. */
export function leaveOldNumbers(world: World, community: StoredCommunity, listed: Set<string | null>) {
  for (const plan of subscriptionsOf(world)) {
    const { paidAs: old, communityId } = plan;
    if (!old || communityId !== community.id || !listed.has(old)) continue;
    const { phone } = personBy(world, plan.buyerId);
    if (phone && listed.has(phone) && world.people.some((each) => each.phone === old)) plan.paidAs = phone;
  }
}

/**
 * The days of the list stand behind what is paid here. When a newer list takes some back, the payment comes in three days
 * or more: its buyer may have read a later day.
 */
function payAfter(world: World, plan: StoredSubscription, until: string) {
  if (until === plan.listed) return;
  const times = timesOf(plan);
  let end = lastDayOf(plan, LIST);
  if (!end || hasCome(end)) {
    if (isLastPeriod(world, plan) || isOwed(plan)) return;
    end = plan.currentPeriodEnd;
    const others = times.filter(({ of }) => of !== LIST);
    times.splice(0, Infinity, ...others, { of: LIST, from: end, until: end });
  }
  const soonest = [end, later(new Date().toISOString(), 3 * DAY_MS)].toSorted()[0]!;
  moveEnd(plan, LIST, [until, soonest].toSorted().at(-1)!);
  plan.listed = until;
}

/** Before a group is sold nobody can have a plan: the list opens it as something bought would. */
function openBeforeSale(
  world: World,
  community: StoredCommunity,
  personId: string,
  { groupId, until }: PaidTime,
) {
  const product = soldProduct(community, groupId);
  const isTheirs = (grant: Grant) => grant.personId === personId;
  if (hasCome(until)) return endGrants(world, community, product, isTheirs);
  letBuyerIn(community, product, { personId, boughtAt: until }, [{ groupId, accessDays: null }]);
  Object.assign(product.grants.find(isTheirs)!, { until, remindAt: later(until, -3 * DAY_MS) });
}

/** Everybody brings time for a group once. */
export function openPaidTime(
  world: World,
  community: StoredCommunity,
  { id: buyerId, phone }: Person,
  { groupId, until }: PaidTime,
): 'has_plan' | undefined {
  if (community.groups.some((each) => each.id === groupId && waitsForSale(each))) {
    if (membershipOf(community, buyerId)) openBeforeSale(world, community, buyerId, { groupId, until });
    return undefined;
  }

  const plans = subscriptionsOf(world);
  const brought = plans.find(
    (plan) => plan.listed && plan.imported && plan.buyerId === buyerId && plan.group?.id === groupId,
  );
  if (brought?.listed) {
    // The same day as before says nothing of time that stood still here.
    if (until !== brought.listed) {
      // It stopped if they left. Paid anew it may go on, and nothing is charged until they add a way to pay.
      brought.cancelAtPeriodEnd = false;
      // What is used up, a gift behind the list's time too, isn't given once more.
      if (hasCome(brought.currentPeriodEnd)) {
        timesOf(brought).splice(0, Infinity, { of: LIST, from: new Date().toISOString(), until });
        brought.currentPeriodEnd = until;
      } else moveEnd(brought, LIST, until);
    }
    brought.listed = until;
    if (isLive(brought)) return undefined;
  }

  const group = community.groups.filter(isForSale).find((each) => each.id === groupId);
  const lastDay = brought?.currentPeriodEnd ?? until;
  if (!group?.price || !membershipOf(community, buyerId)) return undefined;
  const { name, productId, price } = group;
  const others = otherPlans(world, { id: brought?.id ?? null, buyerId, productId });
  const payer = whoPaidAs(world, phone, productId);
  const running = others.find((plan) => opensNow(plan) && !(isOwed(plan) && accessEnd(plan) < lastDay));
  if (running) {
    if (!payer || payer.id === buyerId) payAfter(world, running, until);
    return 'has_plan';
  }
  if (hasCome(lastDay)) return undefined;
  const bought = longestGrant(grantsOf(community, buyerId), groupId);
  const hasEnd =
    others.some(opensNow) || bought?.renews || (bought?.until && tellsEnd(world, community, bought));
  const stays = groupMember(group, buyerId) && !hasEnd;
  if ((payer && payer.id !== buyerId) || stays || isKeptOut(group, buyerId)) return undefined;
  // One that rests or was not paid would only be charged beside it.
  endPlans(world, (plan) => others.includes(plan));
  const today = { name, pricePaise: price.pricePaise, interval: price.interval ?? 'month' };
  const before = others[0]?.product;
  const plan =
    brought ??
    keep(plans, {
      id: nextId(),
      buyerId,
      communityId: community.id,
      productId,
      status: 'active',
      // Whoever was here at a lower price goes on at that.
      product: before && perMonth(before) < perMonth(today) ? before : today,
      group: { id: groupId, name },
      currentPeriodEnd: until,
      cancelAtPeriodEnd: false,
      paymentMethodChangePending: false,
      imported: true,
      isClosed: true,
      paidAs: phone,
      listed: until,
      invoices: [],
    });
  if (!brought) timesOf(plan).push({ of: LIST, from: new Date().toISOString(), until });
  plan.status = 'active';
  openAccess(world, plan);
  return undefined;
}
