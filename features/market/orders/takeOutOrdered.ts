import type { MarketItem } from '@/contract/market';
import type { Order } from '@/contract/orders';
import { writeDraft } from '@/features/posts/writing/textDrafts';

import { codeKey, sameLine } from '../bag/bagLines';
import { useBag } from '../bag/useBag';
import { useParcelGift } from '../bag/useParcelGift';

const takenOut = new Set<string>();

/**
 * What was ordered leaves the bag once, whichever page hears first that it is paid. With a parcel goes the friend whom it
 * was for: the next one may be for oneself. So does the code: the next one may have its own offer.
 */
export function takeOutOnce(orderId: string, items: readonly MarketItem[]) {
  if (takenOut.has(orderId)) return;
  takenOut.add(orderId);
  const { lines, takeOut } = useBag.getState();
  if (lines.some((line) => line.physical && items.some((item) => sameLine(item, line))))
    useParcelGift.getState().clear();
  takeOut(items);
  writeDraft(codeKey(items), '');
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
