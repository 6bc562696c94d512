import { wasTakenOut } from '../communities/takeOut';
import { soldProduct } from './bought';
import { hasCome } from '../frame/indiaDays';
import { deletionOf } from '../signIn/enter';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { ordersOf } from './storedOrders';

/**
 * Who has given money for a product and not got it back, with each purchase. Whoever was put out waits for nothing. With
 * `who`, only that person's: of thousands of buyers, each is looked for among all orders.
 */
export const paidBuyers = (world: World, community: StoredCommunity, productId: string, who?: string) =>
  soldProduct(community, productId).buyers.filter(({ personId, boughtAt }) => {
    if (who && personId !== who) return false;
    const order = ordersOf(world).find(
      (each) => each.communityId === community.id && each.paidAt === boughtAt,
    );
    const price = order?.items.find((item) => item.productId === productId)?.unitPricePaise;
    const isGone =
      hasCome(deletionOf(personBy(world, personId)).purgeAfter) || wasTakenOut(community, personId);
    return order && order.totalPaise > order.refundedPaise && price !== 0 && !isGone;
  });
