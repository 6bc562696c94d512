import type { World } from '../world/World';
import { communityBy, personBy } from '../world/access';
import { salesOf, sold } from './sold';
import type { StoredOrder } from './StoredOrder';

/** Why the money of a paid order waits before its creator can have it; null when nothing holds it. */
export function heldFor(world: World, order: StoredOrder): string | null {
  if (!personBy(world, communityBy(world, order.communityId!).creatorId).verified) return 'unverified';
  for (const sale of salesOf(world, order)) {
    const reason = sold[sale.item.sold]?.heldFor?.(sale);
    if (reason) return reason;
  }
  return null;
}
