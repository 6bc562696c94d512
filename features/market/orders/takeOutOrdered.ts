import type { MarketItem } from '@/contract/market';
import type { Order } from '@/contract/orders';

import { useBag } from '../bag/useBag';

const takenOut = new Set<string>();

/** What was ordered leaves the bag once, whichever page hears first that it is paid. */
export function takeOutOnce(orderId: string, items: readonly MarketItem[]) {
  if (takenOut.has(orderId)) return;
  takenOut.add(orderId);
  useBag.getState().takeOut(items);
}

export function takeOutOrdered({ id, items }: Pick<Order, 'id' | 'items'>) {
  const { lines } = useBag.getState();
  takeOutOnce(
    id,
    lines.flatMap(({ productId, variantId, variantLabel }) => {
      const item = items.find((each) => each.productId === productId && each.variantLabel === variantLabel);
      return item ? [{ productId, variantId: variantId ?? undefined, quantity: item.quantity }] : [];
    }),
  );
}
