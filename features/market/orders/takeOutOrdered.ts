import type { OrderItem } from '@/contract/orders';

import { useBag } from '../bag/useBag';

/** What was ordered and paid leaves the bag, whichever page it was paid on. */
export function takeOutOrdered(items: readonly OrderItem[]) {
  const { lines, takeOut } = useBag.getState();
  takeOut(
    lines.flatMap(({ productId, variantId, variantLabel }) => {
      const item = items.find((each) => each.productId === productId && each.variantLabel === variantLabel);
      return item ? [{ productId, variantId: variantId ?? undefined, quantity: item.quantity }] : [];
    }),
  );
}
