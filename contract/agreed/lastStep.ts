import type { Fulfilled, MarketOrder } from '../marketOrders';
import { RETURN_DAYS } from './waits';

const STEPS: readonly string[] = ['packed', 'shipped', 'delivered'];

/** The last step that its seller took, while it may be a slip: until a return is asked for, or the days for one are over. */
export function lastStep(
  { status, events, return: back }: Pick<MarketOrder, 'status' | 'events' | 'return'>,
  now: number,
) {
  const deliveredAt = events.findLast((event) => event.status === 'delivered')?.at;
  const isOver = deliveredAt && now > Date.parse(deliveredAt) + RETURN_DAYS * 86_400_000;
  return STEPS.includes(status) && !back && !isOver ? (status as Fulfilled) : null;
}
