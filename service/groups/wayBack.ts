import { grantsOf } from '../creators/sales';
import { batchesOf, hasSeat, placesOf } from '../learning/batches/storedBatches';
import { groupOfPlan, openedBy } from '../money/planAccess';
import { opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { membershipOf } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

export const planThatOpens = (world: World, community: StoredCommunity, group: StoredGroup, who: string) =>
  subscriptionsOf(world).find(
    (plan) =>
      plan.buyerId === who &&
      plan.communityId === community.id &&
      opensNow(plan) &&
      !plan.isClosed &&
      openedBy(community, groupOfPlan(community, plan)).includes(group),
  );

/** Whether somebody has this group with a thing that they paid for: it stays open to them, also when they left it. */
export const isPaidFor = (world: World, community: StoredCommunity, group: StoredGroup, who: string) =>
  !group.archivedAt &&
  membershipOf(community, who) !== undefined &&
  (grantsOf(community, who).some(({ groupId }) => groupId === group.id) ||
    batchesOf(community).some((batch) => batch.groupId === group.id && placesOf(batch, who).some(hasSeat)) ||
    planThatOpens(world, community, group, who) !== undefined);
