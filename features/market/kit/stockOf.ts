import type { MarketProduct } from '@/contract/market';

/** A product with choices is sold out when all of them are, and low when one that is left is. */
export function stockOf({
  stock,
  lowStock,
  variants,
}: Pick<MarketProduct, 'stock' | 'lowStock' | 'variants'>): 'out' | 'low' | 'in' {
  if (variants.length === 0) {
    if (stock !== null && stock <= 0) return 'out';
    return lowStock ? 'low' : 'in';
  }
  const left = variants.filter((variant) => variant.stock > 0);
  if (left.length === 0) return 'out';
  return left.some(({ low }) => low) ? 'low' : 'in';
}
