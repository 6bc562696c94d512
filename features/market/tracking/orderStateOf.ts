import { HOLD_MS } from '@/contract/agreed/waits';
import type { MarketOrder, OrderReturn } from '@/contract/marketOrders';
import { platformTime } from '@/core/clock/platformTime';

/** How far an order has left the normal flow. */
export type OrderState = 'closed' | 'cancelled' | 'declined' | 'return';

type Facts = Pick<MarketOrder, 'status' | 'createdAt'> & { return?: Pick<OrderReturn, 'status'> | null };

export function orderStateOf(order: Facts, now = platformTime()): OrderState | null {
  const { status, createdAt } = order;
  if (status === 'failed' || (status === 'pending' && now - Date.parse(createdAt) >= HOLD_MS))
    return 'closed';
  if (status === 'cancelled') return 'cancelled';
  if (!order.return) return null;
  return order.return.status === 'rejected' ? 'declined' : 'return';
}
