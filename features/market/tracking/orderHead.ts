import type { MarketOrder } from '@/contract/marketOrders';
import type { Strings } from '@/strings/Strings';

import { isByHand, orderFiles, PAID_STATUSES } from '../orders/orderFiles';
import { statusWords } from '../orders/useOrderWord';
import { orderNumber } from './orderNumber';
import type { OrderState } from './orderStateOf';

export const hasReadyFiles = ({ physical, status, items }: MarketOrder) =>
  !physical && PAID_STATUSES.has(status) && orderFiles(items).length > 0;

export function orderHead(
  order: MarketOrder,
  state: OrderState | null,
  communityName: string,
  { community }: Strings,
) {
  const number = orderNumber(order);
  if (hasReadyFiles(order))
    return {
      title: community.downloads.title,
      subtitle: community.orders.invoiceCrumb(number, communityName),
    };
  const isReturn = state === 'return' || state === 'declined';
  return {
    title: isReturn ? community.orders.state.returnTitle(number) : community.orders.number(number),
    subtitle: community.orders.orderCrumb(communityName),
  };
}

export function statusLine(order: MarketOrder, creator: string, { market, orders }: Strings): string {
  const { status, physical, items, parcelGift, shippingAddress } = order;
  if (status === 'pending') return orders.paymentPending;
  if (status === 'delivered') return market.delivered;
  if (status === 'paid' && !physical) return isByHand(items) ? market.byHand(creator) : market.readyNow;
  if (status === 'paid' || status === 'packed' || status === 'shipped')
    return parcelGift && shippingAddress ? market.arrivingAt(shippingAddress.name) : market.arriving;
  return statusWords(order, { orders });
}
