/*
 * Answers a community's team with one page of its orders, the last stored first. The route checks
 * the right to manage orders, cuts the stored list at the cursor, drops orders of other
 * communities, of another status and those given up, and turns the rest round. Only the orders of
 * that page then go through `withBuyer`, which adds the buyer and what is still left to refund for
 * work and seats.
 */
import type { CommunityOrder } from '@/contract/teamOrders';
import { on } from '../frame/on';
import { personIn } from '../world/personIn';
import { sayTo } from '../people/beforeStart';
import { mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { holdIsOver, isUnpaid } from './closeOrder';
import { workPayments } from './refundOrder';
import { salesOf, sold } from './sold';
import { orderView, type StoredOrder } from './StoredOrder';
import { ordersOf } from './storedOrders';

/**
 * An abandoned order is hidden whatever its status. A pending or failed one still shows until its
 * hold is over.
 */
const isGivenUp = (order: StoredOrder) => order.abandoned || (isUnpaid(order) && holdIsOver(order));

function withBuyer(world: World, community: StoredCommunity, order: StoredOrder, me: Person): CommunityOrder {
  const { name, alias, avatarKey } = personIn(world, community, order.buyerId);
  const together = workPayments(world, order);
  const sales = salesOf(world, order);
  // A kind of sale without `seatLeftPaise` counts as 0, so the field is left out unless some seat
  // has money left.
  const seats = sales.map((sale) => sold[sale.item.sold]?.seatLeftPaise?.(sale) ?? 0);
  const seatLeftPaise = seats.reduce((sum, paise) => sum + paise, 0);
  const view = orderView(order);
  return {
    ...view,
    // Of several calls of one name, the wrong refund would cancel another one.
    items: view.items.map((item, at) => {
      // Item and sale are matched by position alone: `salesOf` has to give one sale per item, in
      // the view's order.
      const title = sold[sales[at]!.item.sold]?.title?.(sales[at]!);
      // It names whom a gift is for, without the number that its buyer typed.
      return title ? { ...item, name: sayTo(me, title), giftFor: undefined } : item;
    }),
    buyer: { id: order.buyerId, name: name ?? alias, avatarKey },
    ...(together.length > 0 && {
      workLeftPaise: together.reduce((sum, each) => sum + each.totalPaise - each.refundedPaise, 0),
    }),
    ...(seatLeftPaise > 0 && { seatLeftPaise }),
  };
}

on('GET /v1/communities/{communityId}/orders', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  // The cursor is looked up before any filter, so an order that has since changed status still
  // marks its place. An unknown one gives -1, which becomes 0 below and ends in an empty page; a
  // bare -1 would slice off just the last order.
  const all = ordersOf(world);
  // The cursor's own order may have left the list since.
  const before = query.before ? all.findIndex(({ id }) => id === query.before) : all.length;
  const older = all
    .slice(0, Math.max(0, before))
    .filter(({ communityId, status }) => communityId === community.id && status === (query.status ?? status))
    .filter((order) => !isGivenUp(order))
    .toReversed();
  // A limit that is missing, 0 or not a number gives 50. With 120 orders the pages hold 50, 50 and
  // 20, and the last has null for `nextBefore`.
  const page = older.slice(0, Number(query.limit) || 50);
  return {
    orders: page.map((order) => withBuyer(world, community, order, me)),
    nextBefore: older.length > page.length ? (page.at(-1)?.id ?? null) : null,
  };
});
