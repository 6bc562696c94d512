import { HOLD_MS } from '@/contract/agreed/waits';
import type { Order } from '@/contract/orders';
import { ampm } from '@/core/format/callTime';
import { useStrings } from '@/core/locale/useStrings';

export const canPayNow = ({ status, createdAt }: Pick<Order, 'status' | 'createdAt'>, now = Date.now()) =>
  (status === 'pending' || status === 'failed') && now < Date.parse(createdAt) + HOLD_MS;

/** A seat or a call is kept for a time of its own, which its page names. */
export const isHeldForADay = ({ items }: { items: readonly { kind: string }[] }) =>
  !items.some(({ kind }) => kind === 'ticket' || kind === 'booking');

/** Until when an unpaid order is held: "tomorrow, 9:30 pm". */
export function useHoldUntil() {
  const { today, tomorrow } = useStrings().community.orders;
  return (createdAt: string, now: number | Date = Date.now()) => {
    const end = new Date(Date.parse(createdAt) + HOLD_MS);
    return (end.toDateString() === new Date(now).toDateString() ? today : tomorrow)(
      ampm(`${end.getHours()}:${end.getMinutes()}`),
    );
  };
}
