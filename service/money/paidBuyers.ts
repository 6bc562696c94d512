import { wasTakenOut } from '../communities/takeOut';
import { soldProduct } from './bought';
import { hasCome } from '../frame/indiaDays';
import { deletionOf } from '../signIn/enter';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { ordersOf } from './storedOrders';

/** Who has given money for a product and not got it back, with each purchase. Whoever was put out waits for nothing. */
export const paidBuyers = (world: World, community: StoredCommunity, productId: string) =>
  soldProduct(community, productId).buyers.filter(({ personId, boughtAt }) => {
    const order = ordersOf(world).find(
      (each) => each.communityId === community.id && each.paidAt === boughtAt,
    );
    const price = order?.items.find((item) => item.productId === productId)?.unitPricePaise;
    const isGone =
      hasCome(deletionOf(personBy(world, personId)).purgeAfter) || wasTakenOut(community, personId);
    return order && order.totalPaise > order.refundedPaise && price !== 0 && !isGone;
  });
