import { standsInTheWay } from '../account/standsInTheWay';
import { nameOf, type StoredOrder } from '../money/StoredOrder';
import { personBy } from '../world/access';
import { isOpenReturn, laneOf, marketOrders } from './orderReads';

const OWED: (string | undefined)[] = ['new', 'to_ship', 'shipped'];

/** Also on its way: once the seller is gone, nobody says that it has arrived, and its money waits for good. */
export const isOwed = (order: StoredOrder) =>
  order.totalPaise > 0 && (OWED.includes(laneOf(order)) || isOpenReturn(order));

/** A creator first sends what was paid for, and settles what comes back. */
standsInTheWay.push((world, me) =>
  world.communities
    .filter(({ creatorId }) => creatorId === me.id)
    .flatMap((community) =>
      marketOrders(world, community.id)
        .filter(isOwed)
        .map((order) => ({
          kind: 'order' as const,
          title: personBy(world, order.buyerId).displayName,
          detail: nameOf(order),
          paise: order.totalPaise - order.refundedPaise,
          communityId: community.id,
          targetId: order.id,
        })),
    ),
);
