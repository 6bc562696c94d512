import { standsInTheWay } from '../account/standsInTheWay';
import { nameOf, type StoredOrder } from '../money/StoredOrder';
import { personBy } from '../world/access';
import { isOpenReturn, laneOf, marketOrders } from './orderReads';

function isOwed(order: StoredOrder) {
  const lane = laneOf(order);
  return order.totalPaise > 0 && (lane === 'new' || lane === 'to_ship' || isOpenReturn(order));
}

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
