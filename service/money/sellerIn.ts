import { gstinOf } from '../creators/gstinOf';
import { communityBy, personBy } from '../world/access';
import type { World } from '../world/World';
import type { Seller } from './StoredOrder';

/** Who sells there today, as a bill names them. What belongs to no community is sold by the platform. */
export function sellerIn(world: World, communityId: string | null): Seller {
  if (!communityId) return { name: 'zelmora', gstin: null };
  const { name, creatorId } = communityBy(world, communityId);
  return { name, gstin: gstinOf(personBy(world, creatorId)).gstin };
}
