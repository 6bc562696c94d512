import type { IntakeOwner } from '@/contract/intake';
import type { MarketProduct } from '@/contract/market';

/** The products whose questions a buyer of these things answers. Courses and groups ask on their own pages. */
export function askedFor(
  items: readonly { productId: string }[],
  products: readonly Pick<MarketProduct, 'id' | 'bundle'>[] = [],
): IntakeOwner[] {
  const ids = items.flatMap(({ productId }) => {
    const inside = products.find(({ id }) => id === productId)?.bundle?.items ?? [];
    const asking = inside.filter(({ kind }) => kind !== 'course' && kind !== 'membership');
    return [productId, ...asking.map((item) => item.productId)];
  });
  return [...new Set(ids)].map((ownerId) => ({ ownerType: 'product', ownerId }));
}
