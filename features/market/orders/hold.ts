import { HOLD_MS } from '@/contract/agreed/waits';
import type { MarketProduct } from '@/contract/market';
import type { Order } from '@/contract/orders';
import { platformTime } from '@/core/clock/platformTime';
import { ampm } from '@/core/format/callTime';
import { useStrings } from '@/core/locale/useStrings';

export const canPayNow = ({ status, createdAt }: Pick<Order, 'status' | 'createdAt'>, now = platformTime()) =>
  (status === 'pending' || status === 'failed') && now < Date.parse(createdAt) + HOLD_MS;

type Shelves = Pick<MarketProduct, 'id' | 'stock' | 'variants'>;

/** The choices of a product that have sold out; null for one without any. */
export const goneOf = ({ stock, variants }: Shelves) =>
  [{ label: null, stock }, ...variants].filter((each) => each.stock === 0).map(({ label }) => label);

/** The unpaid order that holds what has sold out. */
export const holding = <O extends Pick<Order, 'status' | 'createdAt' | 'items'>>(
  product: Shelves,
  orders: readonly O[],
  now: number,
) =>
  orders.find(
    (order) =>
      order.status === 'pending' &&
      canPayNow(order, now) &&
      order.items.some(
        ({ productId, variantLabel }) => productId === product.id && goneOf(product).includes(variantLabel),
      ),
  );

/** A seat or a call is kept for a time of its own, which its page names. */
export const isHeldForADay = ({ items }: { items: readonly { kind: string }[] }) =>
  !items.some(({ kind }) => kind === 'ticket' || kind === 'booking');

/** Until when an unpaid order is held: "tomorrow, 9:30 pm". */
export function useHoldUntil() {
  const { today, tomorrow } = useStrings().community.orders;
  return (createdAt: string, now: number | Date = platformTime()) => {
    const end = new Date(Date.parse(createdAt) + HOLD_MS);
    return (end.toDateString() === new Date(now).toDateString() ? today : tomorrow)(
      ampm(`${end.getHours()}:${end.getMinutes()}`),
    );
  };
}
