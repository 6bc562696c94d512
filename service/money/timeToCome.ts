/*
 * Reports the prepaid time that a creator still has to settle, as a check added to standsInTheWay.
 * Orders are turned into sales, and those paid beyond one month from now are kept if their buyer
 * was not taken out. Each group of any community in the world then picks its sales by product and
 * yields one entry.
 */
import { standsInTheWay } from '../account/standsInTheWay';
import { wasTakenOut } from '../communities/takeOut';
import { personBy } from '../world/access';
import { salesOf, sold } from './sold';
import { ordersOf } from './storedOrders';
import { monthsLater } from './storedSubscriptions';

/** A creator first settles with those who have paid for a long time ahead: a part of the money back is enough. */
standsInTheWay.push((world, me) => {
  const nextMonth = monthsLater(new Date().toISOString(), 1);
  // Any refund at all, even of a single paisa, drops the order here.
  const ahead = ordersOf(world)
    .filter(({ paidAt, totalPaise, refundedPaise }) => paidAt && totalPaise > 0 && refundedPaise === 0)
    .flatMap((order) => salesOf(world, order))
    .filter(({ community, buyer }) => community?.creatorId === me.id && !wasTakenOut(community, buyer.id))
    .filter((sale) => (sold[sale.item.sold]?.paidUntil?.(sale) ?? '') > nextMonth);
  return world.communities.flatMap(({ id: communityId, groups }) =>
    groups.flatMap((group) => {
      // A bundle counts for the group of each product in it, so one sale can show up under two
      // groups.
      const sales = ahead.filter(({ item }) =>
        [item, ...(item.bundled ?? [])].some(({ productId }) => productId === group.productId),
      );
      if (!sales.length) return [];
      const buyers = new Set(sales.map(({ order }) => personBy(world, order.buyerId).displayName));
      return {
        kind: 'time' as const,
        title: group.name,
        detail: [...buyers].join(', '),
        paise: sales.reduce((sum, { order }) => sum + order.totalPaise, 0),
        communityId,
        targetId: group.id,
      };
    }),
  );
});
