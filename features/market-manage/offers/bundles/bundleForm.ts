/*
 * Converts between a saved product and the bundle form, whose amounts are texts: `bundleFormOf`
 * fills the fields and `bundleBody` makes the request from them.
 */
import type { ManagedProduct } from '@/contract/market';
import { fromPaise, toPaise } from '@/core/format/money';

import type { BundleItem } from './bundleItems';

/**
 * A price that still waits leaves its field blank, and the items get a price of 0.
 */
export const bundleFormOf = (saved?: ManagedProduct) => ({
  name: saved?.name ?? '',
  description: saved?.description ?? '',
  price: saved?.priceWaits ? '' : fromPaise(saved?.pricePaise),
  mrp: fromPaise(saved?.mrpPaise),
  items: (saved?.bundle?.items ?? []).map(({ productId, name, months }): BundleItem => ({
    productId,
    name,
    months,
    pricePaise: 0,
  })),
});

export type BundleForm = ReturnType<typeof bundleFormOf>;

/**
 * Of the items only the product and its months are sent.
 */
export const bundleBody = ({ name, description, price, mrp, items }: BundleForm) => ({
  name: name.trim(),
  description: description.trim(),
  pricePaise: toPaise(price) ?? 0,
  mrpPaise: toPaise(mrp),
  bundle: { items: items.map(({ productId, months }) => ({ productId, months })) },
});
