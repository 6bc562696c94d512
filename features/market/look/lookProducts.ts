import { useQueries } from '@tanstack/react-query';

import type { MarketProduct } from '@/contract/market';
import type { LookTag } from '@/contract/structuredPosts';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { marketProductQuery } from '@/core/queries/market';

import { useBag } from '../bag/useBag';
import { variantWith } from '../product/useChoice';

/** The shop's products among a look's pieces. One that cannot be read counts as not in the shop. */
export function useLookProducts(communityId: string, tags: readonly LookTag[]) {
  const ids = [...new Set(tags.flatMap(({ productId }) => productId ?? []))];
  const reads = useQueries({
    queries: ids.map((id) => ({ ...marketProductQuery(communityId, id), retry: false })),
  });
  return {
    lookup: (productId = '') => reads[ids.indexOf(productId)]?.data ?? null,
    loading: reads.some(({ isPending }) => isPending),
  };
}

export function inStock({ kind, variants, stock }: MarketProduct) {
  if (kind !== 'physical') return true;
  return variants.length ? variants.some((variant) => variant.stock > 0) : (stock ?? 1) > 0;
}

/** Before a size is picked: as on the page of the product. */
export const shownPricePaise = (product: MarketProduct) =>
  variantWith(product, {})?.pricePaise ?? product.pricePaise;

export const lookTotal = (tags: readonly LookTag[]) =>
  rupees(tags.reduce((sum, { pricePaise = 0 }) => sum + pricePaise, 0));

/** "Sizes S to XL", or how few are left. */
export function useOptionsLine() {
  const {
    nicheA,
    community: { shop },
  } = useStrings();
  return ({ options: [first], variants, kind, lowStock, stock: own }: MarketProduct) => {
    if (first && first.values.length > 1)
      return /size/i.test(first.name)
        ? nicheA.look.sizesFromTo(first.values[0]!, first.values.at(-1)!)
        : nicheA.look.choices(first.values.length, first.name);
    const stock = variants[0]?.stock ?? own;
    return kind === 'physical' && stock && (lowStock || stock <= 5) ? shop.edge.nLeft(stock) : null;
  };
}

export function useAddToBag(communityId: string) {
  const add = useBag((bag) => bag.add);
  return (product: MarketProduct, variantId: string | null) => {
    const variant = product.variants.find(({ id }) => id === variantId);
    add({
      communityId,
      productId: product.id,
      variantId: variant?.id ?? null,
      name: product.name,
      variantLabel: variant?.label ?? null,
      unitPricePaise: variant?.pricePaise ?? product.pricePaise,
      mrpPaise: variant?.mrpPaise ?? product.mrpPaise,
      photo: product.imageKeys[0] ?? null,
      quantity: 1,
      physical: product.kind === 'physical',
    });
  };
}
