import type { IntakeOwner } from '@/contract/intake';
import type { BundledThing } from '@/contract/orders';

interface Sold {
  productId: string;
  bundled?: readonly Pick<BundledThing, 'productId' | 'kind'>[];
}

/** The products whose questions a buyer of these things answers. Courses and groups ask on their own pages. */
export function askedFor(items: readonly Sold[]): IntakeOwner[] {
  const ids = items.flatMap(({ productId, bundled = [] }) => {
    const asking = bundled.filter(({ kind }) => kind !== 'course' && kind !== 'membership');
    return [productId, ...asking.map((thing) => thing.productId)];
  });
  return [...new Set(ids)].map((ownerId) => ({ ownerType: 'product', ownerId }));
}
