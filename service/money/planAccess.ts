import { endMembership } from '../communities/comings';
import { entryProductOf } from '../communities/entryProduct';
import { takeOut } from '../communities/takeOut';
import { type Grant, isInFree, leaveUnlessHeld, opensNext, waysIn } from './bought';
import { stopRenewing } from './endPlans';
import { isKeptOut, letIn } from '../groups/joinRequests';
import { communityBy, groupMember, isStaff, membershipOf } from '../world/access';
import type { Membership, StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { accessEnd, isLive, opensNow, type StoredSubscription, subscriptionsOf } from './storedSubscriptions';

/** A paid group, and those that come with its plan. */
export const openedBy = ({ groups }: StoredCommunity, paid: StoredGroup | undefined) =>
  groups.filter(
    (group) => paid && (group === paid || group.syncedPlanIds.some((id) => id === paid.productId)),
  );

export const groupOfPlan = ({ groups }: StoredCommunity, plan: StoredSubscription) =>
  groups.find(({ id }) => id === plan.group?.id);

/**
 * Lets a buyer in when a plan begins, or runs again after a rest. Nothing changes for who is inside already: a renewal
 * brings nobody back into a group that they left, or were taken out of, while the plan ran.
 */
export function openAccess(world: World, plan: StoredSubscription) {
  const { buyerId, isClosed } = plan;
  plan.isClosed = false;
  const community = communityBy(world, plan.communityId);
  const paid = groupOfPlan(community, plan);
  const isInside = !isClosed && paid && groupMember(paid, buyerId);
  for (const group of openedBy(community, paid))
    if (!isInside && !groupMember(group, buyerId) && (group === paid || !isKeptOut(group, buyerId)))
      letIn(group, buyerId);
}

/** Those that have not closed yet: one may be about to be paid. */
export const openPlans = (world: World, { id }: StoredCommunity, who: string) =>
  subscriptionsOf(world).filter(
    (plan) =>
      plan.buyerId === who &&
      plan.communityId === id &&
      plan.status !== 'pending' &&
      isLive(plan) &&
      !plan.isClosed,
  );

waysIn.push((world, community, group, who) =>
  openPlans(world, community, who).some((plan) =>
    openedBy(community, groupOfPlan(community, plan)).includes(group),
  ),
);

/** Without this plan its buyer is out of the community, and of all that they have paid for there. */
export const isDoor = (community: StoredCommunity, { productId, buyerId }: StoredSubscription) =>
  community.entry === 'payment' && productId === entryProductOf(community) && !isStaff(community, buyerId);

/** Their time in a paid community ended while the team kept them out of it. */
export function hasRunOut(world: World, community: StoredCommunity, { personId, timesIn }: Membership) {
  const wentAt = timesIn?.at(-1)?.until ?? '';
  const doors = subscriptionsOf(world).filter(
    (plan) => plan.buyerId === personId && plan.status !== 'pending' && isDoor(community, plan),
  );
  return doors.some((plan) => accessEnd(plan) > wentAt) && !doors.some(opensNow);
}

/** The last day in a paid community of whoever has cancelled or paused its plan: no group outlasts it. */
export function lastDayInside(world: World, community: StoredCommunity, who: string) {
  const doors = openPlans(world, community, who).filter((plan) => isDoor(community, plan));
  const stops = doors.every(({ cancelAtPeriodEnd, status }) => cancelAtPeriodEnd || status === 'paused');
  return stops ? doors.map(accessEnd).toSorted().at(-1) : undefined;
}

/**
 * Who has months of a group that ends before them, or closes to them with their plan for the community, has it until that
 * day. What is archived they read on to their last.
 */
export function lastDayIn(world: World, community: StoredCommunity, { groupId, personId, until }: Grant) {
  const { archivedAt, endsAt } = community.groups.find(({ id }) => id === groupId) ?? {};
  const ends = [archivedAt ? null : endsAt, lastDayInside(world, community, personId)];
  return until && [until, ...ends.flatMap((day) => day ?? [])].toSorted()[0]!;
}

/** The groups that somebody is in without paying for them, by an open door, an invite or a yes of the team. */
export const freePlaces = ({ groups }: StoredCommunity, who: string) =>
  groups.flatMap((group) => (isInFree(group, who) ? { ...groupMember(group, who)!, groupId: group.id } : []));

/** Takes back what a plan opened, once, but for groups that another plan, a purchase or an invite keeps open. */
export function closeAccess(world: World, plan: StoredSubscription) {
  if (plan.isClosed) return;
  plan.isClosed = true;
  const { buyerId } = plan;
  const community = communityBy(world, plan.communityId);
  if (isStaff(community, buyerId)) return;
  const paid = groupOfPlan(community, plan);
  const wasIn = paid && groupMember(paid, buyerId);
  if (paid) leaveUnlessHeld(world, community, paid, buyerId);

  const others = openPlans(world, community, buyerId);
  // Whoever left and paid anew stays in when the first plan ends.
  if (others.some(({ productId }) => productId === plan.productId)) return;
  const membership = membershipOf(community, buyerId);
  if (membership && isDoor(community, plan)) {
    endMembership(membership, 'left');
    membership.placesKept = freePlaces(community, buyerId);
    takeOut(community, buyerId);
    // As for whoever leaves. Who only could not pay may come back to all of it.
    if (plan.cancelAtPeriodEnd) others.forEach(stopRenewing);
  }
  if (wasIn) for (const open of opensNext) open(world, community, paid, buyerId);
}

/** Money went back, and with it the time that it had brought: a plan without any is over, or rests until it is resumed. */
export function endWithTime(world: World, plan: StoredSubscription) {
  if (!isLive(plan) || opensNow(plan)) return;
  if (plan.cancelAtPeriodEnd) plan.status = 'cancelled';
  else if (plan.status === 'active' || plan.status === 'trialing') plan.status = 'paused';
  closeAccess(world, plan);
}
