/**
 * Describes a chosen part of a bundle and edits lists of them by `productId`, handing back a new
 * list and leaving the old one as it was.
 */
export interface BundleItem {
  productId: string;
  name: string;
  /** 0 for a plan. */
  pricePaise: number;
  /** Of a plan. */
  months: number | null;
}

export const toggled = (items: BundleItem[], item: BundleItem) =>
  items.some(({ productId }) => productId === item.productId)
    ? items.filter(({ productId }) => productId !== item.productId)
    : [...items, item];

export const withMonths = (items: BundleItem[], productId: string, months: number) =>
  items.map((item) => (item.productId === productId ? { ...item, months } : item));
