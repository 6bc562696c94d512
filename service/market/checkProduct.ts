/*
 * Checks what a seller sends for a product and copies out only the fields it knows. CHECKS holds
 * one check for each field, and checkProduct runs through them in that order. The first value that
 * fails ends it with a 422 naming the field, so the caller gets either a whole change or none.
 */
import type { ProductChange } from '@/contract/productWrites';
import { type Check, isCount, isDay, listOf, orNone, record, text } from '../frame/checks';
import { refuse } from '../frame/Refusal';

/**
 * Compares strictly, so the text 'true' doesn't pass for true. undefined can be listed as a value,
 * as veg does.
 */
const oneOf =
  (...values: unknown[]): Check =>
  (value) =>
    values.includes(value);

const fact = orNone(text(200));

/**
 * The satisfies clause ties this to the contract: a field added to ProductChange doesn't compile
 * until it has a check here.
 */
const CHECKS = {
  name: text(120, 1),
  description: text(2000),
  details: orNone(text(12_000)),
  pricePaise: isCount,
  mrpPaise: orNone(isCount),
  priceWaits: oneOf(true, false),
  imageKeys: listOf(text(200, 1), 8),
  visibility: oneOf('everyone', 'paid_members'),
  category: orNone(text(40)),
  shipping: orNone(
    record({
      feePaise: isCount,
      freeAbovePaise: orNone(isCount),
      dispatchDays: orNone(record({ min: isCount, max: isCount })),
    }),
  ),
  stock: orNone(isCount),
  stockSeen: isCount,
  giftWrap: orNone(record({ label: text(60, 1), feePaise: isCount })),
  restockOn: orNone(isDay),
  facts: record({ sizeRange: fact, material: fact, care: fact, format: fact, kindWord: fact, usage: fact }),
  linkedCourseId: orNone(text(200)),
  status: oneOf('active', 'draft', 'archived'),
  options: listOf(record({ name: text(40, 1), values: listOf(text(40, 1), 100) }), 5),
  lowStockAt: orNone(isCount),
  hideSoldOut: oneOf(true, false),
  fileAssetId: text(200, 1),
  foodLabel: orNone(
    record({
      fssaiNumber: text(20),
      netQuantity: text(40),
      ingredients: text(600),
      allergens: text(200),
      bestBefore: text(60),
      veg: oneOf(undefined, 'veg', 'egg', 'non_veg'),
    }),
  ),
  pack: orNone(
    record({ tools: listOf(text(200), 100), testedOn: orNone(isDay), sample: orNone(text(4000)) }),
  ),
  bundle: record({ items: listOf(record({ productId: text(200, 1), months: orNone(isCount) }), 50) }),
} satisfies Record<keyof ProductChange, Check>;

export const badProduct = (field: string) =>
  refuse(422, 'validation.failed', 'Some details of this product cannot be used', { field });

/** The fields that a seller may write, and no others. */
export function checkProduct(body: ProductChange | undefined): ProductChange {
  const change: ProductChange = {};
  for (const [field, check] of Object.entries(CHECKS)) {
    // Object() turns a missing body into an empty object, where Reflect.get would throw on
    // undefined.
    const value: unknown = Reflect.get(Object(body), field);
    // A field left out is not part of the change. null is not skipped: it goes to the check like
    // any value.
    if (value === undefined) continue;
    if (!check(value)) badProduct(field);
    Object.assign(change, { [field]: value });
  }
  return change;
}
