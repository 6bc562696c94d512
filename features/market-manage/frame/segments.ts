import type { Strings } from '@/strings/Strings';

export const LISTS = ['products', 'offers', 'discounts'] as const;
export const SEGMENTS = [...LISTS, 'orders'] as const;
export type MarketSegment = (typeof SEGMENTS)[number];

export const segmentOf = (tab: string | undefined) => SEGMENTS.find((key) => key === tab) ?? 'products';

/** The form that adds to a list, and the title of its button. */
export const newEntry = ({ market, manageTab: { shop } }: Strings, list: (typeof LISTS)[number]) =>
  ({
    products: { title: market.newProduct, form: 'new-product' },
    offers: { title: shop.newOffer, form: 'new-bundle' },
    discounts: { title: shop.newDiscount, form: 'new-discount' },
  })[list];
