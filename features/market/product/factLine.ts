import type { MarketProduct } from '@/contract/market';

type Facts = Partial<MarketProduct['facts']> | null | undefined;

/** What a product is, what it is made of and how it may be used, the most telling first. */
export const factsOf = (facts: Facts) =>
  [facts?.kindWord, facts?.format, facts?.sizeRange, facts?.material, facts?.usage].filter(Boolean);

/** The two facts that say most about a product: "S to L · Recycled polyester". */
export const factLine = (facts: Facts) => factsOf(facts).slice(0, 2).join(' · ') || null;
