/*
 * Holds the market's small helpers to exact results: query keys, sizes, colours, promises, product
 * lines, niche shops and photos. The tests call them directly with plain values, so no page is
 * drawn and nothing is fetched. Where words are compared they come from the English strings, so a
 * new wording there has to be matched here.
 */
import type { MarketProduct } from '@/contract/market';
import { marketKey, pincodeQuery } from '@/core/queries/market';
import { en } from '@/strings/en';

import { photoOf } from './kit/photoOf';
import { artColor } from './kit/productLook';
import { deliveryLine, digitalPromise, fileKind, fileSize } from './kit/productWords';
import { factLine, factsOf } from './product/factLine';
import { inSecondPlace, kindLine, nicheShop } from './nicheShop';

test('an absent part leaves no gap in a key, and a PIN code is asked for once it is whole', () => {
  // toEqual compares the length of arrays, so a trailing undefined must really be dropped from the
  // key; otherwise the same read would be cached twice.
  expect(marketKey('c', 'my-orders', undefined)).toEqual(marketKey('c', 'my-orders'));
  expect(pincodeQuery('c', ' 422001 ', ' goa').queryKey).toEqual(pincodeQuery('c', '422001', 'Goa').queryKey);
  // Outer spaces are trimmed before the six digits are counted, but a space inside is not removed,
  // so '422 001' stays disabled like the five digits of '42200'.
  expect([' 422001 ', '42200', '422 001'].map((pin) => pincodeQuery('c', pin, '').enabled)).toEqual([
    true,
    false,
    false,
  ]);
});

test('sizes and colours at their edges', () => {
  // One byte already counts as 1 KB, and the unit changes at exactly 1,048,576 bytes: one byte
  // less still reads 1024 KB, while 1,572,864 / 1,048,576 gives 1.5 MB.
  expect([0, 1, 1_048_575, 1_048_576, 1_572_864].map(fileSize)).toEqual([
    null,
    '1 KB',
    '1024 KB',
    '1 MB',
    '1.5 MB',
  ]);
  expect([artColor(''), artColor('abc')]).toEqual([null, '#1FA36B']);
  expect(artColor('a seed that is long enough to overflow')).toMatch(/^#/);
});

test('what a buyer is promised', () => {
  // The ending of the name wins over the MIME type, in either case of letters; without a name the
  // type is searched for a known word, and with neither hint the general word remains.
  const files = [{ name: 'a.PDF', mimeType: 'application/zip' }, { mimeType: 'x/x-zip-y' }, { name: 'a' }];
  expect(files.map((file) => fileKind(en, file))).toEqual(['PDF', 'ZIP', 'File']);
  expect(digitalPromise(en, null, '  ')).toMatch(/^The creator sends/);
  expect(digitalPromise(en, { mimeType: 'audio/mp4' }, 'Meera', true)).toBe('Free to download (Audio)');
  expect([null, { feePaise: 4900 }, { freeAbovePaise: 100 }].map((terms) => deliveryLine(en, terms))).toEqual(
    [
      'Ships after you order',
      'Ships after you order · ₹49 delivery',
      'Ships after you order · Free delivery',
    ],
  );
});

const facts = { sizeRange: 'S to L', material: null, care: null, format: null, kindWord: null, usage: null };
const shipping = { feePaise: 0, freeAbovePaise: null, dispatchDays: { min: 2, max: 5 } };

// A row's own fields replace the defaults whole, so a row that changes one fact has to spread the
// others back in. Without shipping the size range is passed over for the first line of the
// description, and an empty first line gives null instead of the second.
test.each<[Partial<MarketProduct>, string | null]>([
  [{ kind: 'digital' }, 'Digital'],
  [{ kind: 'digital', description: 'Two', facts: { ...facts, kindWord: 'Preset' } }, 'Digital · Preset'],
  [{ shipping }, 'S to L · ships in 5 days'],
  [{ shipping, facts: { ...facts, sizeRange: null } }, 'Ships in 2–5 days'],
  [{ description: ' Soft \nand warm' }, 'Soft'],
  [{ description: '\nSecond line' }, null],
])('the line under a product %#', (own, line) => {
  expect(kindLine(en, { kind: 'physical', description: '', shipping: null, facts, ...own })).toBe(line);
});

test('only some niches dress or split their shop', () => {
  expect(nicheShop(en, 'fitness', 'Meera')).toBeNull();
  // The optional call would give undefined if there were no shop, and toBeNull refuses that, so
  // this also proves that the niche has one.
  expect(nicheShop(en, 'health_nutrition', 'Meera', 'first')?.chips([])).toBeNull();
  expect(nicheShop(en, 'parenting_kids', 'Meera', 'first')?.title).toBe('Toys and kits');
  const sheet = { category: ' Printables ' };
  expect(['parenting_kids', 'fitness', null].map((niche) => inSecondPlace(niche, sheet))).toEqual([
    true,
    false,
    false,
  ]);
});

test('whoever takes the brown cup sees a brown one', () => {
  const variants = [{ label: 'Blue' }, { label: 'Brown', imageKey: 'brown' }];
  const photos = ['Blue', 'Brown', null].map((label) => photoOf({ imageKeys: ['blue'], variants }, label));
  expect(photos).toEqual(['blue', 'brown', 'blue']);
});

test('a row tells two facts of a product, its page all: how it may be used stands last', () => {
  // The fields stand in another order than the result: the kind comes before the format whatever
  // the object's order, and the short line stops after two.
  const pattern = { format: 'PDF', kindWord: 'Pattern', usage: 'For your own sewing, not for sale' };
  expect(factLine(pattern)).toBe('Pattern · PDF');
  expect(factsOf(pattern)).toEqual(['Pattern', 'PDF', 'For your own sewing, not for sale']);
});
