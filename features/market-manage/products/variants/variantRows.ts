import type { ProductOption, ProductVariant } from '@/contract/market';
import { fromPaise } from '@/core/format/money';

type Combination = Record<string, string>;

/** The form's copy of a variant. */
export interface VariantRow {
  id?: string;
  sku: string;
  options: Combination;
  /** Empty: the product's price. */
  price: string;
  stock: string;
  imageKey?: string;
  restockOn: string;
  waiting?: number;
  /** How many each saved variant gave to the stock that was shown. They may have sold since. */
  counted?: Record<string, number>;
}

export const rowOf = (variant: ProductVariant): VariantRow => ({
  id: variant.id,
  sku: variant.sku ?? '',
  options: variant.options,
  price: variant.ownPrice ? fromPaise(variant.pricePaise) : '',
  stock: String(variant.stock),
  imageKey: variant.imageKey ?? undefined,
  restockOn: variant.restockOn ?? '',
  waiting: variant.waiting,
  counted: { [variant.id]: variant.stock },
});

export const stockOf = ({ stock }: VariantRow) => Number(stock) || 0;

export const rowTitle = ({ options, sku }: VariantRow) => Object.values(options).join(' · ') || sku;

export const skuFor = (productName: string, options: Combination) =>
  [productName, ...Object.values(options)]
    .map((part) =>
      part
        .replace(/[^A-Za-z0-9]/g, '')
        .slice(0, 3)
        .toUpperCase(),
    )
    .filter(Boolean)
    .join('-');

/** An automatic code follows the row; a typed one stays. */
const moved = (row: VariantRow, options: Combination, productName: string): VariantRow => ({
  ...row,
  options,
  sku: row.sku === skuFor(productName, row.options) ? skuFor(productName, options) : row.sku,
});

const combinationsOf = (options: readonly ProductOption[]) =>
  options.reduce<Combination[]>(
    (all, { name, values }) => all.flatMap((start) => values.map((value) => ({ ...start, [name]: value }))),
    [{}],
  );

/** One row for each combination of the options, keeping what the present rows know. */
export function rebuildRows(
  rows: readonly VariantRow[],
  options: readonly ProductOption[],
  productName: string,
) {
  if (options.length === 0) return [];
  const used = new Set<VariantRow>();
  return combinationsOf(options).map((combination): VariantRow => {
    const fitting = rows.filter((row) =>
      options.every(
        ({ name }) => !Object.hasOwn(row.options, name) || row.options[name] === combination[name],
      ),
    );
    const free = fitting.filter((row) => !used.has(row));
    for (const row of free) used.add(row);
    if (!free[0]) {
      const sku = skuFor(productName, combination);
      return { sku, options: combination, price: fitting[0]?.price ?? '', stock: '0', restockOn: '' };
    }
    return {
      ...moved(free[0], combination, productName),
      stock: String(free.reduce((sum, row) => sum + stockOf(row), 0)),
      counted: Object.fromEntries(free.flatMap(({ counted = {} }) => Object.entries(counted))),
    };
  });
}

/** Comes before `rebuildRows`, which takes a new name for a new thing. A new value in a lost one's place renames it. */
export function renameInRows(
  rows: readonly VariantRow[],
  was: ProductOption,
  now: ProductOption,
  productName: string,
) {
  const renamed = (value: string) => {
    const inItsPlace = now.values[was.values.indexOf(value)];
    return inItsPlace && !now.values.includes(value) && !was.values.includes(inItsPlace) ? inItsPlace : value;
  };
  return rows.map((row) => {
    const pairs = Object.entries(row.options).map(([name, value]) =>
      name === was.name ? [now.name, renamed(value)] : [name, value],
    );
    return moved(row, Object.fromEntries(pairs), productName);
  });
}
