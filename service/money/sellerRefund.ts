/*
 * Lets a community's team pay back an order, either one payment or all payments for the same work.
 * The checks of right, community and buyer come first, then the sum the caller saw is compared
 * with what is left, and only then does money move.
 */
import { checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mayManage, mustBeOthers } from '../world/access';
import { refundOrder, refundOrders, workPayments } from './refundOrder';
import { orderView } from './StoredOrder';
import { orderBy } from './storedOrders';

on('POST /v1/communities/{communityId}/orders/{orderId}/refund', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  const order = orderBy(world, path.orderId);
  if (order.communityId !== community.id) refuse(404, 'order.not_found', 'This order does not exist');
  mustBeOthers(community, me, order.buyerId);
  const reason = checkText(body, 'reason', { min: 0, max: 500 });
  // Stays empty unless the whole work is asked for and has payments; then the single order is
  // refunded, by `amountPaise`.
  const together = body.wholeWork ? workPayments(world, order) : [];
  const payments = together.length > 0 ? together : [order];
  // Payments of 50000 and 20000 paise with 10000 already refunded leave 60000.
  const leftPaise = payments.reduce((sum, each) => sum + each.totalPaise - each.refundedPaise, 0);
  if (body.leftPaise !== undefined && body.leftPaise !== leftPaise)
    refuse(409, 'refund.stale', 'Money has gone back for this order meanwhile. Look at what is left.');
  if (together.length > 0) {
    refundOrders(world, together, { reason, by: me });
    return orderView(order);
  }
  refundOrder(world, order.id, { paise: body.amountPaise, reason, by: me });
  return orderView(order);
});
