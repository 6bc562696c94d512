import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { grantsOf } from './bought';
import { opensNow, subscriptionsOf } from './storedSubscriptions';

/**
 * By their products: those that somebody pays for, and those whose group they have with something else that they bought. A
 * paid group that is sold with other things alone has no product, and stands for itself.
 */
export function plansHeld(world: World, community: StoredCommunity, who: string): string[] {
  const paid = subscriptionsOf(world).filter(
    (plan) => plan.buyerId === who && plan.communityId === community.id && opensNow(plan),
  );
  const bought = grantsOf(community, who).flatMap(({ groupId }) => {
    const group = community.groups.find(({ id }) => id === groupId);
    return group?.productId ?? (group?.type === 'premium' ? groupId : []);
  });
  return [...paid.map(({ productId }) => productId), ...bought];
}
