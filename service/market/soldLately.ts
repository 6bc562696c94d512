import { DAY_MS } from '../frame/indiaDays';
import { ordersOf } from '../money/storedOrders';
import type { World } from '../world/World';

/** Pieces paid for in the last 30 days, but for those whose money went back. */
export const soldLately = (world: World, productId: string) =>
  ordersOf(world)
    .filter(
      ({ paidAt, status }) =>
        paidAt && status !== 'refunded' && Date.now() - Date.parse(paidAt) <= 30 * DAY_MS,
    )
    .flatMap(({ items }) => items)
    .reduce((sum, item) => sum + (item.productId === productId ? item.quantity : 0), 0);
