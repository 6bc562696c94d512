/*
 * Checks how rows follow their options: which keep their id, stock, price and code, which are new,
 * and which go. The cases call `renameInRows` and then `rebuildRows`, in the order the form uses.
 */
import type { ProductOption } from '@/contract/market';

import { rebuildRows, renameInRows, rowTitle, skuFor, type VariantRow } from './variantRows';

const size = { name: 'Sise', values: ['S', 'M', 'L'] };
const colour = { name: 'Colour', values: ['Red', 'Blue'] };
/**
 * Two codes are automatic for "Kurta"; "mine" is typed and must outlast each change.
 */
const rows: VariantRow[] = [
  { id: 's', sku: 'KUR-S', options: { Sise: 'S' }, price: '', stock: '4', restockOn: '' },
  { id: 'm', sku: 'KUR-M', options: { Sise: 'M' }, price: '650', stock: '8', restockOn: '' },
  { id: 'l', sku: 'mine', options: { Sise: 'L' }, price: '', stock: '2', restockOn: '' },
];
/**
 * A row as one line, with "+" for a new one that has no id. An empty price leaves a space at the
 * end, which is trimmed.
 */
const told = (all: VariantRow[]) =>
  all.map((row) => [row.id ?? '+', rowTitle(row), row.sku, row.stock, row.price].join(' ').trim());

// In the last case M now stands where L was. As M existed before, row l is not renamed to it but
// dropped.
test.each<[string, ProductOption, string[]]>([
  ['a renamed option', { ...size, name: 'Size' }, ['s S KUR-S 4', 'm M KUR-M 8 650', 'l L mine 2']],
  [
    'renamed values',
    { ...size, values: ['S', 'Medium', 'Large'] },
    ['s S KUR-S 4', 'm Medium KUR-MED 8 650', 'l Large mine 2'],
  ],
  ['a value taken out', { ...size, values: ['S', 'L'] }, ['s S KUR-S 4', 'l L mine 2']],
  [
    'a value put in front',
    { ...size, values: ['XS', 'S', 'M'] },
    ['+ XS KUR-XS 0', 's S KUR-S 4', 'm M KUR-M 8 650'],
  ],
])('rows keep what is theirs after %s', (_, now, expected) => {
  expect(told(rebuildRows(renameInRows(rows, size, now, 'Kurta'), [now], 'Kurta'))).toEqual(expected);
});

test('a new option splits the rows, and a removed one folds them', () => {
  const split = rebuildRows(rows, [size, colour], 'Kurta');
  // The first combination takes over the row with its stock of 8; the second starts at 0 but
  // copies the price.
  expect(told(split).slice(2, 4)).toEqual(['m M · Red KUR-M-RED 8 650', '+ M · Blue KUR-M-BLU 0 650']);
  // Folding adds up the stocks, 4 + 8 + 2 = 14, and keeps the id and price of the first row.
  expect(told(rebuildRows(split, [colour], 'Kurta'))).toEqual(['s Red KUR-RED 14', '+ Blue KUR-BLU 0']);
  expect(rebuildRows(split, [], 'Kurta')).toEqual([]);
});

// Each part gives at most three characters; the one that gives none leaves no double dash.
test('a code leaves out what has no Latin letters', () => {
  expect(skuFor('Cotton kurta', { Size: 'M', Cut: 'ढीला', Colour: 'Sky blue' })).toBe('COT-M-SKY');
});
