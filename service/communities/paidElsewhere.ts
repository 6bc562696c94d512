import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { isKeptOut } from '../groups/joinRequests';
import { hasCome } from '../frame/indiaDays';
import { openAccess } from '../money/planAccess';
import { moveEnd, timesOf } from '../money/planTime';
import { isLive, otherPlans, type StoredSubscription, subscriptionsOf } from '../money/storedSubscriptions';
import { groupMember, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

/*
 * Who is on the creator's list has the group until the day in the newest list, without paying here. Three days before it,
 * they are asked to pay.
 */

/** Whoever has added a way to pay, to go on afterwards, has still paid in the old place alone. */
const isUnpaidHere = ({ imported, status, invoices }: StoredSubscription) =>
  imported || (status === 'active' && invoices.length === 0);

/** The time that a list has brought to its plan. */
const LIST = 'list';

interface PaidTime {
  groupId: string;
  until: string;
  /** A list has just told it: it holds also for those who are in already. */
  isNews?: boolean;
}

export const isForSale = (group: StoredGroup): group is StoredGroup & { productId: string } =>
  !!group.price && !!group.productId && !group.archivedAt;

/** Everybody brings time for a group once. */
export function openPaidTime(
  world: World,
  community: StoredCommunity,
  { id: buyerId, phone }: Person,
  { groupId, until, isNews }: PaidTime,
): 'has_plan' | undefined {
  const plans = subscriptionsOf(world);
  const brought = plans.find(
    (plan) => plan.listed && isUnpaidHere(plan) && plan.buyerId === buyerId && plan.group?.id === groupId,
  );
  if (brought?.listed) {
    // Nobody is charged sooner than they were told.
    if (!brought.imported && until < brought.listed) return 'has_plan';
    if (!isNews && (isLive(brought) || hasCome(brought.currentPeriodEnd))) return undefined;
    // The same day as before says nothing of time that stood still here.
    if (until !== brought.listed) {
      // It stopped if they left. Paid anew it may go on, and nothing is charged until they add a way to pay.
      if (brought.imported) brought.cancelAtPeriodEnd = false;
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
  if (!group?.price || hasCome(lastDay) || !membershipOf(community, buyerId)) return undefined;
  const { name, productId, price } = group;
  if (otherPlans(world, { id: brought?.id ?? null, buyerId, productId }).length > 0) return 'has_plan';
  // A number can move on to other accounts: it has paid for one person, as long as that one is here.
  const isTaken = plans.some(
    (plan) =>
      plan.paidAs === phone &&
      plan.productId === productId &&
      plan.buyerId !== buyerId &&
      personBy(world, plan.buyerId).phone,
  );
  if (isTaken || groupMember(group, buyerId) || isKeptOut(group, buyerId)) return undefined;
  const plan =
    brought ??
    keep(plans, {
      id: nextId(),
      buyerId,
      communityId: community.id,
      productId,
      status: 'active',
      product: { name, pricePaise: price.pricePaise, interval: price.interval ?? 'month' },
      group: { id: groupId, name },
      currentPeriodEnd: until,
      cancelAtPeriodEnd: false,
      paymentMethodChangePending: false,
      imported: true,
      paidAs: phone,
      listed: until,
      invoices: [],
    });
  if (!brought) timesOf(plan).push({ of: LIST, from: new Date().toISOString(), until });
  plan.status = 'active';
  openAccess(world, plan);
  return undefined;
}
