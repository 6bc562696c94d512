import { demoId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { isKeptOut } from '../groups/joinRequests';
import { hasCome, later } from '../learning/indiaDays';
import { openAccess } from '../money/planAccess';
import { isLive, otherPlans, subscriptionsOf } from '../money/storedSubscriptions';
import { groupMember, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

interface PaidTime {
  groupId: string;
  until: string;
  /** The day that the same list told before it was corrected. */
  before?: string;
}

export const isForSale = (group: StoredGroup): group is StoredGroup & { productId: string } =>
  !!group.price && !!group.productId && !group.archivedAt;

/**
 * Opens a paid group to a member until the day to which they have paid in the old place. No money moves here. Everybody
 * brings time for a group once: their plan is found again by its id, and a corrected list moves its last day.
 */
export function openPaidTime(
  world: World,
  community: StoredCommunity,
  { id: buyerId, phone }: Person,
  { groupId, until, before }: PaidTime,
) {
  const plans = subscriptionsOf(world);
  const id = demoId(`plan brought ${groupId} ${buyerId}`);
  const brought = plans.find((plan) => plan.id === id);
  if (brought) {
    if (!before || !brought.imported) return;
    const hasRunOut = !isLive(brought) && hasCome(brought.currentPeriodEnd);
    // Months that were given to them since stay on top.
    brought.currentPeriodEnd = later(brought.currentPeriodEnd, Date.parse(until) - Date.parse(before));
    if (!hasRunOut) return;
  }

  const group = community.groups.filter(isForSale).find((each) => each.id === groupId);
  if (!group?.price || hasCome(until) || !membershipOf(community, buyerId)) return;
  const { name, productId, price } = group;
  const hasOther = otherPlans(world, { id, buyerId, productId }).length > 0;
  // A number can move on to other accounts: it has paid for one person, as long as that one is here.
  const isTaken = plans.some(
    (plan) =>
      plan.paidAs === phone &&
      plan.productId === productId &&
      plan.buyerId !== buyerId &&
      personBy(world, plan.buyerId).phone,
  );
  if (hasOther || isTaken || groupMember(group, buyerId) || isKeptOut(group, buyerId)) return;
  const plan =
    brought ??
    keep(plans, {
      id,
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
      invoices: [],
    });
  plan.status = 'active';
  openAccess(world, plan);
}
