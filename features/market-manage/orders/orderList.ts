/*
 * Turns orders into what the seller's lists show: which segment a lane belongs to, in what order
 * the rows stand, and the line and tag of each row. Sorting keeps one entry per order id, the last
 * one given, and puts returns that need an answer on top. Line and tag are chosen by a chain of
 * early returns, so the order of the checks matters.
 */
import type { OrderLane } from '@/contract/market';
import type { MarketOrder, OrderReturn, SellerOrder } from '@/contract/marketOrders';
import { dotted } from '@/core/format/dotted';
import { refundedWords } from '@/core/format/refunded';
import { shortDate } from '@/core/format/shortDate';
import { endedAs } from '@/features/market/orders/useOrderWord';
import { isOwnOrder } from '@/features/money/orders/refund';
import type { TagTone } from '@/kit/marks/Tag';
import type { Strings } from '@/strings/Strings';

type Texts = Strings['community']['sell']['orders'];

export const SEGMENTS = ['new', 'shipped', 'returns', 'done'] as const;
export type Segment = (typeof SEGMENTS)[number];

export const LANES_OF: Record<Segment, OrderLane[]> = {
  new: ['new', 'to_ship'],
  shipped: ['shipped'],
  returns: ['returns'],
  done: ['delivered'],
};

/**
 * An unknown or absent tab falls back to 'new'; 'to_ship' also gives 'new', as that segment holds
 * both lanes.
 */
export const segmentOfLane = (tab: string | undefined) =>
  SEGMENTS.find((segment) => LANES_OF[segment].some((lane) => lane === tab)) ?? 'new';

/**
 * A refunded return is still on its way when the money went first: an address was given and no
 * receipt is noted.
 */
export const isInTransit = (back: OrderReturn | null) =>
  back?.status === 'approved' || (back?.status === 'refunded' && !!back.returnAddress && !back.receivedAt);

/**
 * The time of the first event with this status, or undefined if the order never had one.
 */
export const reachedAt = ({ events }: MarketOrder, status: string) =>
  events.find((event) => event.status === status)?.at;

const URGENCY = { requested: 0, approved: 1, refunded: 2, rejected: 2 };
/**
 * An order without a return ranks as 'rejected', so it shares rank 2 with settled returns and only
 * the date parts them.
 */
const urgency = (order: MarketOrder) => URGENCY[order.return?.status ?? 'rejected'];
const madeAt = ({ paidAt, createdAt }: MarketOrder) => paidAt ?? createdAt;

/** Open returns first, then the newest. An order that has just changed its lane may be in both answers. */
export const sortedOrders = <Order extends MarketOrder>(orders: Order[]) =>
  [...new Map(orders.map((order) => [order.id, order])).values()].toSorted(
    (a, b) => urgency(a) - urgency(b) || Date.parse(madeAt(b)) - Date.parse(madeAt(a)),
  );

export function orderLine(texts: Texts, order: MarketOrder, segment: Segment) {
  const items = order.items
    .map((item) => (item.quantity > 1 ? `${item.name} ×${item.quantity}` : item.name))
    .join(', ');
  const first = order.items[0]?.name ?? items;
  const back = order.return;
  // Only the returns segment speaks of the return; elsewhere the same order gets its usual line.
  if (segment === 'returns' && back)
    return isInTransit(back) && back.postBy
      ? texts.postByLine(first, shortDate(back.postBy))
      : texts.reasonLine(first, back.reason);
  // Stands before the segment checks, since packed orders would otherwise read as merely paid in
  // the 'new' segment.
  if (order.status === 'packed') return texts.packedOn(items);
  if (segment === 'done') return texts.doneOn(items, shortDate(madeAt(order)));
  if (segment !== 'shipped') return texts.paidOn(items, shortDate(madeAt(order)));
  // Without a 'shipped' event there is no day to name, so the items stand alone.
  const shippedAt = reachedAt(order, 'shipped');
  return shippedAt ? texts.shippedOn(items, shortDate(shippedAt)) : items;
}

/** "Club T-shirt (M)": somebody may have ordered it in two sizes. */
const nameWithSize = ({ name, variantLabel }: MarketOrder['items'][number]) =>
  variantLabel ? `${name} (${variantLabel})` : name;

export const boardItems = ({ items }: MarketOrder) =>
  items.map((item) => `${nameWithSize(item)} × ${item.quantity}`).join(', ');

export function orderTag(strings: Strings, order: SellerOrder): { label: string; tone: TagTone } | null {
  const texts = strings.community.sell.orders;
  const { return: back } = order;
  const part = refundedWords(order.refundedPaise, strings);
  const status = endedAs(order);
  // Without this word it would look paid, and whoever packs would send what was paid back.
  if (!back) {
    if (status === 'cancelled' || status === 'refunded') return { label: texts[status], tone: 'soft' };
    return part ? { label: part, tone: 'soft' } : null;
  }
  // The seller's own order gets no call to decide.
  if (back.status === 'requested') return isOwnOrder(order) ? null : { label: texts.decide, tone: 'gold' };
  if (isInTransit(back)) return { label: texts.onTheWay, tone: 'soft' };
  if (back.status === 'rejected') return { label: dotted(texts.declined, part), tone: 'soft' };
  // What remains is a refunded return that is no longer on its way. The refunded sum is named only
  // if the order ended as 'returned'.
  return { label: (status === 'returned' && part) || texts.refunded, tone: 'mint' };
}
