/*
 * Checks placeRowOf case by case: each case changes a few fields of one base product and names the
 * parts of the row it expects.
 */
import { shopPlace } from '@/strings/en/shopPlace';

import { type PlacedProduct, placeRowOf } from './placeRowOf';

/**
 * The description begins with a line break, so its first line is empty and the facts come out as
 * ''.
 */
const kit: PlacedProduct = {
  kind: 'physical',
  variants: [],
  pricePaise: 54_900,
  mrpPaise: null,
  stock: null,
  stockStart: null,
  facts: { sizeRange: null, material: null, care: null, format: null, kindWord: null, usage: null },
  description: '\nSecond line',
};

// With 10 left of 40 the bar is 1 - 10 / 40 = 0.75.
test.each<[Partial<PlacedProduct>, object]>([
  [{}, { look: 'arts', adds: true, facts: '' }],
  [{ stock: 11 }, { look: 'stock', seatsNote: '11 in stock', bar: undefined }],
  [
    { stock: 10, stockStart: 40 },
    { seats: { text: '10 left', tone: 'gold' }, bar: 0.75 },
  ],
  [{ stock: 3 }, { seats: { text: 'Only 3 left', tone: 'danger' }, button: 'Add' }],
  [{ stock: 0 }, { seats: { tone: 'danger' }, button: 'Buy', adds: false }],
  [
    { stock: 5, mrpPaise: 69_900 },
    { look: 'plain', priceText: '₹549 instead of ₹699' },
  ],
  [
    { kind: 'digital', stock: 5 },
    { stock: null, button: 'Buy', adds: false },
  ],
])('the row of %j', (product, row) => {
  // toMatchObject compares just the named keys, so a case may leave the rest out.
  expect(placeRowOf({ ...kit, ...product }, { arts: true, inBag: false }, shopPlace)).toMatchObject(row);
});
