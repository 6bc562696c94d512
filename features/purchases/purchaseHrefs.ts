import type { Order } from '@/contract/orders';
import { orderHref } from '@/features/market/marketHrefs';
import { toHref } from '@/shell/toHref';

export const PURCHASES_HREF = toHref('/(app)/purchases');

export const invoiceHref = (orderId: string) => toHref(`/invoices/${orderId}`);

export const planHref = (subscriptionId: string) => toHref(`/subscriptions/${subscriptionId}`);

export const isMarketOrder = ({ items }: Order) =>
  items.some(({ kind }) => kind === 'physical' || kind === 'digital');

/** The page that can say most about an order. */
export function hrefOfOrder(order: Order, { paying = false, invoiced = false } = {}) {
  if (order.workId) return toHref(`/community/${order.communityId}/work/${order.workId}`);
  if (order.status === 'pending' && !paying) return toHref(`/orders?pay=${order.id}`);
  if (invoiced || !order.communityId || !isMarketOrder(order)) return invoiceHref(order.id);
  return orderHref(order.communityId, order.id);
}
