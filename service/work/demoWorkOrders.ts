/*
 * Derives the demo orders from the demo work requests, so that the two agree on payer, amount and
 * day. A request that was paid gives one order, and the whole list is numbered at the end.
 */
import { demoId } from '../frame/ids';
import { orderRecord } from '../money/makeOrder';
import type { StoredOrder } from '../money/StoredOrder';
import { withDemoOrders } from '../money/storedOrders';
import type { StoredCommunity } from '../world/StoredCommunity';
import { requestsOf } from './storedRequests';
import type { StoredRequest } from './storedWork';
import { workItem } from './workItem';
import { firstPaise } from './workRecords';

const isBack = ({ status }: StoredRequest) => status === 'cancelled' || status === 'resolved';

/**
 * Only the first quote counts, and only its first payment: the deposit if there is one, otherwise
 * the price. The record is spread first, so the lines after it replace its id, status and dates.
 */
function ordersFor(community: StoredCommunity, request: StoredRequest): StoredOrder[] {
  const [quote] = request.quotes;
  if (!request.paidAt || !quote) return [];
  const paise = firstPaise(quote);
  const items = [workItem(request, quote.depositPaise ? 'deposit' : 'price', paise)];
  return [
    {
      ...orderRecord(request.requesterId, { communityId: community.id, items }),
      id: demoId(`order of ${request.id}`),
      status: isBack(request) ? 'refunded' : 'paid',
      createdAt: request.paidAt,
      paidAt: request.paidAt,
      paymentMethod: 'upi',
      refundedPaise: isBack(request) ? paise : 0,
    },
  ];
}

// Numbering follows the flattening, so it runs on across communities: the third order ends in 602.
withDemoOrders(({ communities }) =>
  communities
    .flatMap((community) => requestsOf(community).flatMap((request) => ordersFor(community, request)))
    .map((order, at) => ({ ...order, invoiceNumber: `ZM/${order.paidAt!.slice(0, 4)}/${600 + at}` })),
);
