import type { Order } from '@/contract/orders';
import { useStrings } from '@/core/locale/useStrings';
import { HOLD_MS } from '@/features/payments/waits';

export const canPayNow = ({ status, createdAt }: Pick<Order, 'status' | 'createdAt'>, now = Date.now()) =>
  (status === 'pending' || status === 'failed') && now < Date.parse(createdAt) + HOLD_MS;

function clockOf(moment: Date) {
  const [hours, minutes] = [moment.getHours(), moment.getMinutes()];
  return `${hours % 12 || 12}${minutes ? `:${String(minutes).padStart(2, '0')}` : ''} ${hours < 12 ? 'am' : 'pm'}`;
}

/** Until when an unpaid order is held: "tomorrow, 9:30 pm". */
export function useHoldUntil() {
  const { today, tomorrow } = useStrings().community.orders;
  return (createdAt: string, now: number | Date = Date.now()) => {
    const end = new Date(Date.parse(createdAt) + HOLD_MS);
    return (end.toDateString() === new Date(now).toDateString() ? today : tomorrow)(clockOf(end));
  };
}
