import type { IngredientItem } from '@/contract/structuredPosts';

/** Searched in this order: where two are near, the first is shown. */
export const FRACTION_GLYPHS: readonly (readonly [value: number, glyph: string])[] = [
  [0.125, '⅛'],
  [1 / 6, '⅙'],
  [0.25, '¼'],
  [1 / 3, '⅓'],
  [0.5, '½'],
  [2 / 3, '⅔'],
  [0.75, '¾'],
];

const UNIT_PLURALS: readonly (readonly [one: string, many: string])[] = [
  ['cup', 'cups'],
  ['pinch', 'pinches'],
  ['clove', 'cloves'],
  ['sprig', 'sprigs'],
  ['piece', 'pieces'],
  ['slice', 'slices'],
  ['glass', 'glasses'],
  ['katori', 'katoris'],
  ['bowl', 'bowls'],
  ['stick', 'sticks'],
  ['leaf', 'leaves'],
  ['handful', 'handfuls'],
  ['packet', 'packets'],
];

/** What a division may leave over. */
const DUST = 1e-9;
const NEAR = 0.04;

const scaleQty = (qty: number, serves: number, chosen: number) =>
  serves > 0 ? (qty * chosen) / serves : qty;

/** Less than a quarter of a cup or a tablespoon is measured with the next smaller spoon. */
function stepUnit(qty: number, unit?: string): { qty: number; unit?: string } {
  const word = unit?.toLowerCase();
  if (qty < 0.25 && word === 'tbsp') return { qty: qty * 3, unit: 'tsp' };
  if (qty < 0.25 && (word === 'cup' || word === 'cups')) return { qty: qty * 16, unit: 'tbsp' };
  return { qty, unit };
}

/** With kitchen fractions: "1½". */
export function formatQty(qty: number) {
  if (!Number.isFinite(qty) || qty <= 0) return '';
  if (qty < 0.125) return '⅛';
  if (qty >= 100) return String(Math.round(qty));
  const whole = Math.floor(qty + DUST);
  const part = qty - whole;
  if (part < NEAR) return String(whole);
  if (part > 1 - NEAR) return String(whole + 1);
  const glyph = FRACTION_GLYPHS.find(([value]) => Math.abs(value - part) < NEAR)?.[1];
  return glyph ? `${whole || ''}${glyph}` : String(Math.round(qty * 10) / 10);
}

function pluralUnit(unit: string, qty: number) {
  const [one, many] = UNIT_PLURALS.find((pair) => pair.includes(unit.toLowerCase())) ?? [unit, unit];
  return qty > 1 + DUST ? many : one;
}

/** How much of it `chosen` people need of a recipe for `serves`; empty when it has no amount. */
export function amountText(item: IngredientItem, serves: number, chosen: number) {
  if (item.qty === undefined) return '';
  const { qty, unit } = stepUnit(scaleQty(item.qty, serves, chosen), item.unit);
  const amount = formatQty(qty);
  return amount && unit ? `${amount} ${pluralUnit(unit, qty)}` : amount;
}
