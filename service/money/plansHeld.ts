import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { grantsOf } from './bought';
import { opensNow, subscriptionsOf } from './storedSubscriptions';

/** By their products: those that somebody pays for, and those whose group they have with something else that they bought. */
export function plansHeld(world: World, community: StoredCommunity, who: string): string[] {
  const paid = subscriptionsOf(world).filter(
    (plan) => plan.buyerId === who && plan.communityId === community.id && opensNow(plan),
  );
  const bought = grantsOf(community, who).flatMap(
    ({ groupId }) => community.groups.find(({ id }) => id === groupId)?.productId ?? [],
  );
  return [...paid.map(({ productId }) => productId), ...bought];
}
