import type { MarketOrder } from '@/contract/marketOrders';
import { indiaDate } from '@/core/format/indiaDates';

const ARRIVES_MS = 14 * 86_400_000;

/** A parcel that is not packed by its day, or not there two weeks after its last step. */
export function isLate(
  { status, shipBy, events }: Pick<MarketOrder, 'status' | 'shipBy' | 'events'>,
  now = Date.now(),
) {
  if (status === 'paid') return shipBy !== null && indiaDate(now) > shipBy;
  if (status !== 'packed' && status !== 'shipped') return false;
  const since = events.findLast((event) => event.status === status)?.at;
  return since !== undefined && now - Date.parse(since) >= ARRIVES_MS;
}
