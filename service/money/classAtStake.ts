import { entryProductOf } from '../communities/entryProduct';
import { hasEnded } from '../batches/months';
import { batchesOf, hasSeat } from '../batches/storedBatches';
import { communityBy, isStaff } from '../world/access';
import type { World } from '../world/World';
import type { StoredSubscription } from './storedSubscriptions';

/** Without this plan its buyer is out of the community, and of a class there that they have paid for. */
export function hasClassAtStake(world: World, { communityId, productId, buyerId }: StoredSubscription) {
  const community = communityBy(world, communityId);
  const isDoor = community.entry === 'payment' && productId === entryProductOf(community);
  if (!isDoor || isStaff(community, buyerId)) return false;
  return batchesOf(community).some(
    (batch) =>
      !hasEnded(batch) &&
      batch.places.some(
        (place) =>
          place.personId === buyerId && hasSeat(place) && place.fees.some(({ status }) => status === 'paid'),
      ),
  );
}
