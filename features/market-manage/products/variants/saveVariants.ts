/*
 * Saves the variants form over whatever changed on the product meanwhile. Changed options and the
 * low-stock limit are written first, and the answer to that write is the fresh product. The typed
 * rows are then fitted to it: rows that are gone drop out, added ones join, and fields changed
 * elsewhere are merged in. Last, all rows are sent in one call, with stocks worked out from what
 * was counted and what is there now.
 */
import { leftOf } from '@/contract/agreed/leftOf';
import type { ManagedProduct, ProductOption, ProductVariant } from '@/contract/market';
import type { VariantWrite } from '@/contract/productWrites';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { toPaise } from '@/core/format/money';
import { changedFields, onTopOf } from '@/core/writes/onTopOf';
import { sameValue } from '@/core/writes/sameValue';

import { changeProduct, readProduct } from '../productCalls';
import { dayOrNull, wholeOf, wholeOrNull } from '../typedValues';
import { rowOf, type VariantRow } from './variantRows';

export interface VariantFields {
  options: ProductOption[];
  rows: VariantRow[];
  lowStock: string;
}

/**
 * A missing limit becomes an empty text, which `wholeOrNull` turns back into null on saving.
 */
export const variantFieldsOf = ({ options, variants, lowStockAt }: ManagedProduct): VariantFields => ({
  options,
  rows: variants.map(rowOf),
  lowStock: String(lowStockAt ?? ''),
});

/** The row as a colleague may have changed it meanwhile. Its stock is counted apart. */
function asItStands(row: VariantRow, opened: VariantRow[], fresh: ProductVariant[]): VariantRow {
  const now = fresh.find(({ id }) => id === row.id);
  const before = opened.find(({ id }) => id === row.id);
  // A new row has no counterpart to merge with and goes as typed.
  if (!now || !before) return row;
  return { ...onTopOf(rowOf(now), { opened: before, typed: row }), stock: row.stock, counted: row.counted };
}

/**
 * Options carry no id, so the name serves as one for the merge. It is left out again before
 * sending.
 */
const named = (options: ProductOption[]) => ({ all: options.map((each) => ({ ...each, id: each.name })) });

/** Sizes that were added elsewhere since the form was filled stay, and those that were taken out stay away. */
function withOthers(rows: VariantRow[], opened: VariantRow[], { options, variants }: ManagedProduct) {
  // Looking in `opened` matters for removed rows: their variants still exist, and without it they
  // would come back as if added elsewhere.
  const isKnown = ({ id, options: of }: ProductVariant) =>
    opened.some((row) => row.id === id) || rows.some((row) => sameValue(row.options, of));
  // With the sizes S and M as the only option, a variant of size L does not fit, nor does one that
  // also has a colour.
  const fits = ({ options: of }: ProductVariant) =>
    Object.keys(of).length === options.length &&
    options.every(({ name, values }) => values.includes(of[name] ?? ''));
  return [
    ...rows.filter((row) => !row.id || variants.some(({ id }) => id === row.id)),
    ...variants.filter((each) => !isKnown(each) && fits(each)).map(rowOf),
  ];
}

/**
 * `counted` names the variants whose stock was added up in this row. If it holds 5 and 3, `seen`
 * is 8; if one piece of the second has sold since, `now` is 7. `leftOf` gets both beside the typed
 * number. A new row counts nothing, so both are 0.
 */
function writeOf(row: VariantRow, fresh: ProductVariant[]): VariantWrite {
  const counted = fresh.filter(({ id }) => row.counted?.[id] !== undefined);
  const seen = counted.reduce((sum, { id }) => sum + row.counted![id]!, 0);
  const now = counted.reduce((sum, { stock }) => sum + stock, 0);
  return {
    ...(row.id && { id: row.id }),
    sku: row.sku.trim(),
    options: row.options,
    pricePaise: toPaise(row.price),
    stock: leftOf({ seen, typed: wholeOf(row.stock), now }),
    // Where two have become one, the platform knows only what is left of the first.
    ...(counted.length === 1 && counted[0]!.id === row.id && { stockSeen: now }),
    ...(row.imageKey && { imageKey: row.imageKey }),
    restockOn: dayOrNull(row.restockOn),
  };
}

/** `opened`: what the form was filled with. */
export async function saveVariants(
  communityId: string,
  productId: string,
  { opened, typed }: Record<'opened' | 'typed', VariantFields>,
) {
  const { options, lowStock } = changedFields({ opened, typed });
  // Read only when the options changed; otherwise they are not sent at all.
  const now = options && named((await readProduct(communityId, productId)).options);
  const merged = now && onTopOf(now, { opened: named(opened.options), typed: named(typed.options) });
  // Its answer is the product as it is now, with what was sold while the form was open.
  const fresh = await changeProduct(communityId, productId, {
    ...(merged && { options: merged.all.map(({ name, values }) => ({ name, values })) }),
    ...(lowStock !== undefined && { lowStockAt: wholeOrNull(lowStock) }),
  });
  // Runs on the rows that are left, so a row with an id still has its variant in `fresh`.
  const rows = withOthers(typed.rows, opened.rows, fresh).map((row) =>
    asItStands(row, opened.rows, fresh.variants),
  );
  // `variantsSeen` describes the variants this save was built on, written in the same form as the
  // rows.
  return answerOf(
    api.PUT('/v1/communities/{communityId}/market/manage/products/{productId}/variants', {
      params: { path: { communityId, productId } },
      body: {
        variants: rows.map((row) => writeOf(row, fresh.variants)),
        variantsSeen: fresh.variants.map((variant) => writeOf(rowOf(variant), fresh.variants)),
      },
    }),
  );
}
