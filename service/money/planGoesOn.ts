import { isMonthlyClass } from '../batches/storedBatches';
import { isRefused, refuse } from '../frame/Refusal';
import { mustHaveRoom, mustHaveWaited } from '../groups/joinRequests';
import { communityBy, groupMember, membershipOf, personBy } from '../world/access';
import { isLeaving } from '../signIn/enter';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { grantsOf } from './bought';
import { groupOfPlan, openedBy } from './planAccess';
import { freeNow, mustMayBuyIn } from './stillPayable';
import { ordersOf } from './storedOrders';
import type { StoredOrder } from './StoredOrder';
import { monthsLater, otherPlans, type StoredSubscription } from './storedSubscriptions';

/**
 * The places of a plan's group that others keep with their unpaid orders. Among those who wait, the first comes
 * first: `order` counts only the ones before it.
 */
export function placesHeld(
  world: World,
  { productId, buyerId }: Pick<StoredSubscription, 'productId' | 'buyerId'>,
  order?: StoredOrder,
) {
  const all = ordersOf(world);
  const before = order?.status === 'pending' && all.includes(order) ? all.slice(0, all.indexOf(order)) : all;
  return before.filter(
    (each) =>
      each.status === 'pending' &&
      each.buyerId !== buyerId &&
      each.items.some((item) => item.sold === 'plan' && item.productId === productId),
  ).length;
}

/** Paying for a group leads past no door: only an open community takes its buyers in. */
export function mustBeInFirst(community: StoredCommunity, who: string) {
  if (community.entry !== 'open' && !membershipOf(community, who))
    refuse(403, 'membership.required', 'Join the community first');
}

/** Nothing is taken for it: its community is closed to its buyer, or the account of its creator is about to go. */
export function restsNow(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  const group = groupOfPlan(community, plan);
  const { status, pausedUntil, imported } = plan;
  const renews = status === 'active' || status === 'trialing' || (status === 'paused' && pausedUntil);
  if (!renews || imported) return false;
  if (isLeaving(personBy(world, community.creatorId)) || hasAllAnyway(world, plan)) return true;
  if (!group || groupMember(group, plan.buyerId)) return false;
  return isRefused(() => mustBeInFirst(community, plan.buyerId));
}

/** A plan that rested, or was not paid, has given its place away: nobody pays for one that is not there. */
export function mustHavePlace(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  const group = groupOfPlan(community, plan);
  if (!group || groupMember(group, plan.buyerId)) return;
  mustBeInFirst(community, plan.buyerId);
  mustHaveWaited(group, plan.buyerId);
  mustHaveRoom(group, placesHeld(world, plan));
}

/** They have it for good, or for a month beyond the next payment, with what they bought here or on the creator's website. */
function isTheirs(
  community: StoredCommunity,
  { buyerId, currentPeriodEnd }: StoredSubscription,
  group: StoredGroup,
) {
  const nextPayment = [currentPeriodEnd, new Date().toISOString()].toSorted().at(-1)!;
  return grantsOf(community, buyerId).some(
    ({ groupId, until }) => groupId === group.id && (until === null || until > monthsLater(nextPayment, 1)),
  );
}

/** They are in its group without it. */
export function isInAnyway(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  const group = groupOfPlan(community, plan);
  return !!group && !!groupMember(group, plan.buyerId) && isTheirs(community, plan, group);
}

/** Beside what is over, or open to everybody, a plan opens these groups alone. */
const opensOnly = (
  community: StoredCommunity,
  plan: StoredSubscription,
  isOneOf: (group: StoredGroup) => boolean,
) =>
  openedBy(community, groupOfPlan(community, plan)).every(
    (group) => group.archivedAt || group.joinMode === 'open' || isOneOf(group),
  );

/** So they are in all that comes with it. */
export function hasAllAnyway(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  return isInAnyway(world, plan) && opensOnly(community, plan, (group) => isTheirs(community, plan, group));
}

/** All that it opens is theirs for good with something that they bought: there is nothing left to pay for. */
export function isBoughtForGood(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  const group = groupOfPlan(community, plan);
  const grants = grantsOf(community, plan.buyerId);
  // The creator's website may end its plans, and a class is for as long as they come.
  const isBought = ({ id }: StoredGroup) =>
    grants.some(
      ({ groupId, productId, until, renews }) =>
        groupId === id && until === null && renews === undefined && !isMonthlyClass(community, productId),
    );
  return !!group && isBought(group) && opensOnly(community, plan, isBought);
}

/** Refuses what its buyer can no longer have for money, with this plan or a new one in its place. */
export function mustGoOn(world: World, plan: StoredSubscription) {
  const community = communityBy(world, plan.communityId);
  mustMayBuyIn(world, community, personBy(world, plan.buyerId));
  const group = groupOfPlan(community, plan);
  if (plan.group && !group) refuse(404, 'product.not_found', 'This is not for sale');
  if (group?.archivedAt) refuse(409, 'group.archived', 'This group is archived');
  if (group && !group.price) freeNow();
  if (otherPlans(world, plan).length > 0)
    refuse(409, 'subscription.already_active', 'You have a plan for this. Go on with that one');
  if (hasAllAnyway(world, plan)) refuse(409, 'subscription.already_active', 'You are in already');
  mustHavePlace(world, plan);
}
