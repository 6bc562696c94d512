/*
 * Builds one order for each demo booking, so that the demo calls have payments to match. `orderOf`
 * derives the order from the booking and its call type, and the last step numbers the invoices
 * across all communities.
 */
import { demoId } from '../frame/ids';
import { orderRecord } from '../money/makeOrder';
import type { StoredOrder } from '../money/StoredOrder';
import { withDemoOrders } from '../money/storedOrders';
import type { StoredCommunity } from '../world/StoredCommunity';
import { callItem } from './callSales';
import { callSetupOf, demoBookingsOf, type StoredBooking } from './storedCalls';

const STATUS_OF = {
  pending: 'pending',
  confirmed: 'paid',
  completed: 'paid',
  cancelled: 'refunded',
} as const;

function orderOf(community: StoredCommunity, booking: StoredBooking): StoredOrder {
  const { id, typeId, personId, status, pricePaise, createdAt, paidAt } = booking;
  const type = callSetupOf(community).types.find((each) => each.id === typeId)!;
  // The price comes from the booking, not from the type, whose price may have changed since.
  const items = [{ ...callItem({ ...type, pricePaise }), ref: id }];
  return {
    ...orderRecord(personId, { communityId: community.id, items }),
    id: demoId(`order of ${id}`),
    status: STATUS_OF[status],
    createdAt,
    paidAt,
    paymentMethod: paidAt && 'upi',
    refundedPaise: status === 'cancelled' ? pricePaise : 0,
  };
}

// Unpaid orders get no invoice number but still use up a position: the third order, if paid in
// 2025, gets ZM/2025/402.
withDemoOrders(({ communities }) =>
  communities
    .flatMap((community) => demoBookingsOf(community).map((booking) => orderOf(community, booking)))
    .map((order, at) => ({
      ...order,
      invoiceNumber: order.paidAt && `ZM/${order.paidAt.slice(0, 4)}/${400 + at}`,
    })),
);
