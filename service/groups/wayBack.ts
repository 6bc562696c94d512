import { indiaDate } from '@/contract/agreed/indiaDates';
import { isOverOn } from '../batches/months';
import { grantsOf, soldProduct, waysIn } from '../money/bought';
import { batchesOf, isInChat, placesOf } from '../batches/storedBatches';
import { groupOfPlan, openedBy, openPlans } from '../money/planAccess';
import { opensNow } from '../money/storedSubscriptions';
import { addToGroup, groupMember, membershipOf } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { isKeptOut } from './joinRequests';

export const planThatOpens = (world: World, community: StoredCommunity, group: StoredGroup, who: string) =>
  openPlans(world, community, who).find(
    (plan) => opensNow(plan) && openedBy(community, groupOfPlan(community, plan)).includes(group),
  );

/** Whoever has a group beside their plan, too, for as long as it stands. */
export const outlastsPlan = (community: StoredCommunity, group: StoredGroup, who: string) => {
  const member = groupMember(group, who);
  if (group.joinMode !== 'payment' || !member) return false;
  return (
    !!member.invited ||
    !!member.letInFree ||
    grantsOf(community, who).some(({ groupId, until }) => groupId === group.id && until === null)
  );
};

const hasSeatIn = (community: StoredCommunity, group: StoredGroup, who: string) =>
  batchesOf(community).some((batch) => batch.groupId === group.id && placesOf(batch, who).some(isInChat));

waysIn.push((_world, ...seat) => hasSeatIn(...seat));

/** Whether somebody has this group with a thing that they paid for. What is archived they read on. */
export const hasPaidFor = (world: World, community: StoredCommunity, group: StoredGroup, who: string) =>
  grantsOf(community, who).some(({ groupId }) => groupId === group.id) ||
  hasSeatIn(community, group, who) ||
  planThatOpens(world, community, group, who) !== undefined;

/** The class with which this group rests until a late fee is paid. */
export const restsWith = (community: StoredCommunity, group: StoredGroup, who: string) =>
  batchesOf(community).find(
    (batch) =>
      !isOverOn(batch, indiaDate()) &&
      placesOf(batch, who).some(({ status }) => status === 'paused') &&
      soldProduct(community, batch.productId).included.some(({ groupId }) => groupId === group.id),
  );

/** It stays open to them, also when they left it. */
export const isPaidFor = (world: World, community: StoredCommunity, group: StoredGroup, who: string) =>
  !group.archivedAt && membershipOf(community, who) !== undefined && hasPaidFor(world, community, group, who);

/** Whoever becomes a member has at once all they have paid for, archived or not: a guest reads where the bus leaves. */
export function comeBackToPaid(world: World, community: StoredCommunity, who: string) {
  for (const group of community.groups)
    if (!groupMember(group, who) && !isKeptOut(group, who) && hasPaidFor(world, community, group, who))
      addToGroup(group, who);
}
