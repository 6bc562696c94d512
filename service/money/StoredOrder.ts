import type { BundleItem } from '@/contract/market';
import type { MarketOrder, Parcel } from '@/contract/marketOrders';
import type { Order, OrderItem, UcbChoice } from '@/contract/orders';

/** Which area sells a thing: see `sold`. */
export type SoldKind =
  | 'plan'
  | 'gift'
  | 'course'
  | 'credits'
  | 'pro'
  | 'product'
  | 'ticket'
  | 'booking'
  | 'report'
  | 'fee'
  | 'review'
  | 'quote'
  | 'help';

export interface StoredItem extends OrderItem {
  sold: SoldKind;
  /** What the area needs to find its own record again: a variant, a ticket, a booking, a subscription. */
  ref: string | null;
  /** Its name in Hindi, where we chose the words. */
  hindi?: string;
  bundled?: BundleItem[];
}

export interface Seller {
  name: string;
  gstin: string | null;
}

export interface StoredOrder extends Omit<Order, 'items'> {
  buyerId: string;
  communityId: string | null;
  items: StoredItem[];
  paidAt: string | null;
  invoiceNumber: string | null;
  /** As its bill names them, whatever they are called or pay later. */
  seller?: Seller;
  /** The post whose card led here. */
  fromPostId: string | null;
  /** Google has to be told of a buyer who chose the app's own payment. */
  ucb?: UcbChoice;
  /** Lapsed, or given up for a newer order: lists may hide it. */
  abandoned: boolean;
  /** The discount without a code that it was given. */
  automaticId?: string;
  events: MarketOrder['events'];
  /** Only of a market order. */
  parcel?: Parcel;
  /** Both sides know that it is called off then, unless it is sent. */
  sendBy?: string;
}

export function setStatus(order: StoredOrder, status: StoredOrder['status']) {
  order.status = status;
  order.events.push({ status, at: new Date().toISOString() });
}

export const nameOf = ({ items }: StoredOrder) =>
  `${items[0]?.name ?? 'zelmora'}${items.length > 1 ? ` +${items.length - 1}` : ''}`;

/** It is paid, and the money has not gone back. */
export const isKeptOrder = ({ paidAt, status }: Pick<StoredOrder, 'paidAt' | 'status'>) =>
  paidAt !== null && status !== 'refunded' && status !== 'cancelled';

/** What the buyer reads. Files open once they are paid for, and close when the money has gone back. */
export function orderView(order: StoredOrder): Order {
  const { id, number, status, communityId, discountPaise, shippingPaise, totalPaise, refundedPaise } = order;
  const { couponCode, paymentMethod, createdAt, paidAt, invoiceNumber, invoiceBuyer } = order;
  const isKept = isKeptOrder(order);
  const items = order.items.map(({ sold: _sold, ref: _ref, hindi: _hindi, ...item }) => ({
    ...item,
    downloadable: item.downloadable && isKept,
    packs: isKept ? item.packs : undefined,
    opens: isKept ? item.opens : undefined,
  }));
  const sums = { discountPaise, shippingPaise, totalPaise, refundedPaise, couponCode };
  return {
    id,
    number,
    status,
    communityId,
    items,
    ...sums,
    paymentMethod,
    createdAt,
    paidAt,
    invoiceNumber,
    sellerName: order.seller?.name,
    invoiceBuyer,
    giftWrap: order.parcel?.giftWrap,
    reportId: paidAt && order.items.find(({ sold }) => sold === 'report')?.ref,
    workId: paidAt ? null : order.items.find(({ sold }) => sold === 'quote')?.productId,
  };
}

const NO_PARCEL: Parcel = { shipBy: null, tracking: null, shippingAddress: null, return: null };

export const marketOrderView = (order: StoredOrder): MarketOrder => ({
  ...orderView(order),
  ...(order.parcel ?? NO_PARCEL),
  physical: order.items.some(({ kind }) => kind === 'physical'),
  events: order.events,
});
