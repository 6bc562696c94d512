import type { ManagedProduct } from '@/contract/market';
import { stringsFor } from '@/strings/stringsFor';

import { productMeta } from './shopWords';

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
  const metaOf = (change: object) =>
    productMeta(stringsFor('en'), { ...saree, ...change } as unknown as ManagedProduct)
      .split(' · ')
      .at(-1);
  expect(metaOf({})).toBe('1 left in Blue');
  expect(metaOf({ variants: [red], allHeld: true })).toBe('Held a day for payment');
  expect(metaOf({ variants: [], stock: 1, allHeld: true })).toBe('Held a day for payment');
});
