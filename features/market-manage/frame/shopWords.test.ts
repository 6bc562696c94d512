/*
 * Checks the texts that `shopWords` writes for products and coupons, using the English strings:
 * what is said of stock held for a payment, and whether a code past its last moment is told as
 * ended.
 */
import type { Coupon, ManagedProduct } from '@/contract/market';
import { stringsFor } from '@/strings/stringsFor';

import { couponMeta, paneCouponMeta, productMeta } from './shopWords';

test('pieces that wait for a payment are not told as left: buyers read that they are sold out', () => {
  const red = { label: 'Red', stock: 1, low: true, allHeld: true };
  const blue = { ...red, label: 'Blue', allHeld: false };
  const saree = {
    status: 'active',
    kind: 'physical',
    pricePaise: 450_000,
    stock: null,
    variants: [red, blue],
  };
  // The stock words come last among the parts that `productMeta` joins, so the last piece is the
  // one to look at.
  const metaOf = (change: object) =>
    productMeta(stringsFor('en'), { ...saree, ...change } as unknown as ManagedProduct)
      .split(' · ')
      .at(-1);
  expect(metaOf({})).toBe('1 left in Blue');
  expect(metaOf({ variants: [red], allHeld: true })).toBe('Held a day for payment');
  expect(metaOf({ variants: [], stock: 1, allHeld: true })).toBe('Held a day for payment');
});

test('a code that has ended says so: "Till 5 Jan" in December reads like next week', () => {
  const code = { kind: 'coupon', audience: 'everyone', usedCount: 1, maxUses: null, archivedAt: null };
  // Hours from now: -1 gives a code that ended an hour ago, 1 gives one that still runs.
  const tell = (hours: number) => {
    const validTill = new Date(Date.now() + hours * 3_600_000).toISOString();
    const coupon = { ...code, discountType: 'amount', value: 50_000, validTill } as unknown as Coupon;
    return [couponMeta, paneCouponMeta].map((meta) => meta(stringsFor('en'), coupon).includes('Ended'));
  };
  expect(tell(-1)).toEqual([true, true]);
  expect(tell(1)).toEqual([false, false]);
});
