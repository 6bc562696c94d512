import { useInfiniteQuery } from '@tanstack/react-query';

import type { Order, OrderItem } from '@/contract/orders';
import { dotted } from '@/core/format/dotted';
import { purchaseOrdersQuery } from '@/core/queries/orders';
import { useRemovedOrders } from '@/features/market/orders/useCancelPendingOrder';
import type { OrderWord } from '@/features/market/orders/useOrderWord';
import type { Strings } from '@/strings/Strings';

export const ORDER_FILTERS = ['all', 'toPay', 'onWay', 'delivered'] as const;

export type OrderFilter = (typeof ORDER_FILTERS)[number];

/** A parcel that is being packed is on its way, too. */
export const passesFilter = (filter: OrderFilter, key: OrderWord['key']) =>
  filter === 'all' || filter === key || (filter === 'onWay' && key === 'packing');

/** The platform names credits in English alone. */
export const nameOfItem = ({ kind, name }: Pick<OrderItem, 'kind' | 'name'>, words: Strings['orders']) =>
  kind === 'credits' ? words.credits(Number.parseInt(name, 10)) : name;

export const titleOfOrder = ({ items }: Order, words: Strings['orders']) =>
  items.map((item) => dotted(nameOfItem(item, words), item.giftFor)).join(', ');

const SLICE = 4;

export const slicesOf = (orders: readonly Order[]) =>
  Array.from({ length: Math.ceil(orders.length / SLICE) }, (_, at) => ({
    rows: orders.slice(at * SLICE, (at + 1) * SLICE),
    first: at === 0,
    last: (at + 1) * SLICE >= orders.length,
  }));

/** The loaded pages of my orders, without those that are being cancelled. */
export function useMyOrders(invoiced = false) {
  const query = useInfiniteQuery(purchaseOrdersQuery({ invoiced }));
  const removed = useRemovedOrders(({ ids }) => ids);
  const loaded = query.data?.pages.flatMap((page) => page.orders) ?? [];
  return { query, orders: loaded.filter(({ id }) => !removed.includes(id)) };
}
