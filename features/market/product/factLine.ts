import type { MarketProduct } from '@/contract/market';

/** The two facts that say most about a product: "S to L · Recycled polyester". */
export const factLine = (facts: Partial<MarketProduct['facts']> | null | undefined) =>
  [facts?.kindWord, facts?.format, facts?.sizeRange, facts?.material, facts?.usage]
    .filter(Boolean)
    .slice(0, 2)
    .join(' · ') || null;
