import type { IngredientItem } from '@/contract/structuredPosts';
import { plainDigits } from '@/kit/fields/digits';

import { FRACTION_GLYPHS } from './quantities';

const UNIT_WORDS = new Set(
  `g gm gram grams kg ml l ltr litre litres inch bunch pc pcs tsp tbsp tablespoon tablespoons teaspoon teaspoons
   cup cups pinch pinches clove cloves sprig sprigs piece pieces slice slices`.split(/\s+/),
);

const glyphValue = (word: string) => FRACTION_GLYPHS.find(([, glyph]) => glyph === word)?.[0];

function amountOf(typed: string) {
  const word = plainDigits(typed);
  const [, whole, glyph = word] = /^(\d+)([⅛¼⅓½⅔¾])$/.exec(word) ?? [];
  const fraction = glyphValue(glyph);
  if (fraction) return Number(whole ?? 0) + fraction;
  const [, above, below] = /^(\d+)\/(\d+)$/.exec(word) ?? [];
  if (Number(below) > 0) return Number(above) / Number(below);
  return /^\d+(\.\d+)?$/.test(word) ? Number(word) : undefined;
}

/** The amount that words begin with, such as "1 1/2", and the words after it. */
export function leadingAmount([first = '', ...rest]: readonly string[]) {
  const qty = amountOf(first);
  if (qty === undefined) return undefined;
  const [second = ''] = rest;
  const part = second.includes('/') ? amountOf(second) : glyphValue(second);
  return part !== undefined && part < 1 ? { qty: qty + part, rest: rest.slice(1) } : { qty, rest };
}

/** "2 to 3 cups", "1 cup + 2 tbsp" and "2 x 400 g" say more than their first amount, and stay as they were written. */
const GOES_ON = /^(?:to|or|and|से|या|[x×+–—-])\s*[\d०-९⅛⅙¼⅓½⅔¾]/i;

const nameOf = (words: readonly string[]) => words.join(' ').replace(/^of /i, '');

/** A line that cannot be read is a name without an amount. */
export function parseIngredient(line: string): IngredientItem {
  const words = line.trim().split(/\s+/);
  const text = words.join(' ');
  const [, number, letters] = /^(\d+(?:\.\d+)?)([a-z]+)(?: |$)/i.exec(text) ?? [];
  if (letters && UNIT_WORDS.has(letters.toLowerCase()))
    return { name: nameOf(words.slice(1)) || letters, qty: Number(number), unit: letters };

  const amount = leadingAmount(words);
  if (!amount?.rest.length) return { name: text };
  const { qty, rest } = amount;
  const unit = (rest[0] ?? '').replace(/\.$/, '');
  if ([rest, rest.slice(1)].some((after) => GOES_ON.test(after.join(' ')))) return { name: text };
  if (!UNIT_WORDS.has(unit.toLowerCase())) return { name: rest.join(' '), qty };
  return { name: nameOf(rest.slice(1)) || text, qty, unit };
}

/** As a new post keeps it. */
export const ingredientInput = ({ name, qty, unit }: IngredientItem): IngredientItem => ({
  name,
  ...(qty !== undefined && { qty }),
  ...(unit && { unit }),
});
