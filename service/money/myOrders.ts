import type { Order } from '@/contract/orders';
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { sayTo } from '../people/beforeStart';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { closeOrder, holdIsOver, isUnpaid } from './closeOrder';
import { mustKeepDiscount } from './coupons';
import { acceptProof } from './gateway';
import { checkoutOf } from './makeOrder';
import { holdAll, salesOf, sold } from './sold';
import { mustBePayable } from './stillPayable';
import { orderView, setStatus, type StoredOrder } from './StoredOrder';
import { orderBy, ordersOf } from './storedOrders';

/** Newest first, also from communities that the buyer has left. */
const myOrders = (
  world: World,
  me: Person,
  query: { hideAbandoned?: string; invoiced?: string; communityId?: string },
) =>
  ordersOf(world)
    .filter(({ buyerId }) => buyerId === me.id)
    .filter(({ abandoned }) => query.hideAbandoned !== 'true' || !abandoned)
    .filter(({ invoiceNumber }) => query.invoiced !== 'true' || invoiceNumber)
    .filter(({ communityId }) => !query.communityId || communityId === query.communityId)
    .toReversed();

/** Of several calls of one name, only the time tells which one an order paid for, and of several fees the month. */
function withTitles(world: World, order: StoredOrder, me: Person): Order {
  const view = orderView(order);
  const names = salesOf(world, order).map((sale) => {
    const { sold: kind } = sale.item;
    const title = (kind === 'booking' || kind === 'fee') && sold[kind]?.title?.(sale);
    return title ? sayTo(me, title) : sale.item.name;
  });
  return { ...view, items: view.items.map((item, at) => ({ ...item, name: names[at]! })) };
}

on('GET /v1/me/orders', ({ world, me, query }) => {
  const all = myOrders(world, me, query);
  // The cursor's own order may have left the list since.
  const before = query.before ? ordersOf(world).indexOf(orderBy(world, query.before, me)) : Infinity;
  const older = all.filter((order) => ordersOf(world).indexOf(order) < before);
  const page = older.slice(0, Number(query.limit) || 20);
  return {
    orders: page.map((order) => withTitles(world, order, me)),
    nextBefore: older.length > page.length ? page.at(-1)?.id : null,
  };
});

on('GET /v1/me/orders/count', ({ world, me, query }) => myOrders(world, me, query).length);

on('GET /v1/orders/{orderId}', ({ world, me, path }) => orderView(orderBy(world, path.orderId, me)));

on('POST /v1/orders/{orderId}/pay', ({ world, me, path }) => {
  const order = orderBy(world, path.orderId, me);
  if (!isUnpaid(order) || holdIsOver(order)) refuse(409, 'order.closed', 'This order can no longer be paid');
  mustBePayable(world, order);
  if (order.status === 'failed') {
    mustKeepDiscount(world, order);
    holdAll(world, order);
    setStatus(order, 'pending');
  }
  return checkoutOf(world, order);
});

on('POST /v1/me/orders/{orderId}/cancel', ({ world, me, path }) => {
  const order = orderBy(world, path.orderId, me);
  if (order.paidAt) refuse(409, 'order.paid', 'This order is paid already');
  closeOrder(world, order, 'cancelled');
  return orderView(order);
});

on('POST /v1/orders/{orderId}/verify', ({ world, me, body }) =>
  acceptProof(world, me.id, checkText(body, 'razorpayOrderId'), body),
);
