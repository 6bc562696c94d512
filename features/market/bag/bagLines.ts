import type { BundleItem, MarketItem, MarketQuote } from '@/contract/market';

export interface LineId {
  productId: string;
  variantId?: string | null;
}

export interface BagLine {
  communityId: string;
  productId: string;
  variantId: string | null;
  name: string;
  variantLabel: string | null;
  /** What it cost when it was added, or what the buyer has agreed to since. */
  unitPricePaise: number;
  mrpPaise: number | null;
  photo: string | null;
  quantity: number;
  physical: boolean;
  /** The code of the offer that it was taken from: its price was promised. */
  coupon?: string;
  /** The order that was made of it, and may be paid by now. */
  orderId?: string;
  /** Its seller has added sizes or colours since, or taken them away: nobody knows which one is wanted. */
  mustChoose?: boolean;
  /** The bundle in the same bag that brings this file, too: it would be paid for twice. */
  comesWith?: string;
}

export interface LineChange {
  key: string;
  productId: string;
  variantId: string | null;
  name: string;
  from: number;
  to: number;
}

export const sameLine = (a: LineId, b: LineId) =>
  a.productId === b.productId && (a.variantId ?? null) === (b.variantId ?? null);

export const bagCount = (lines: readonly Pick<BagLine, 'quantity'>[]) =>
  lines.reduce((count, { quantity }) => count + quantity, 0);

/** The lines that a quote takes money for. */
export const linesInStock = (lines: readonly BagLine[], quote: Pick<MarketQuote, 'lines'> | undefined) =>
  lines.filter((line) => quote?.lines.some((each) => each.inStock && sameLine(each, line)));

/** Goods may be wanted twice, files are not. */
export const withBundles = <Line extends BagLine & { bundled?: readonly BundleItem[] }>(
  lines: readonly Line[],
): Line[] =>
  lines.map((line) => {
    const brings = ({ bundled = [] }: Line) => bundled.some(({ productId }) => productId === line.productId);
    return line.physical ? line : { ...line, comesWith: lines.find(brings)?.name };
  });

/** Names one line in the checkout's address. */
export const onlyKey = (productId: string, variantId?: string | null) =>
  variantId ? `${productId}:${variantId}` : productId;

/** Where the code is kept that its buyer has typed for these things. */
export const codeKey = (lines: readonly LineId[]) =>
  ['code', ...lines.map(({ productId, variantId }) => onlyKey(productId, variantId))].join('.');

export function onlyLines(lines: readonly BagLine[], only?: string) {
  if (!only) return [...lines];
  const [productId = '', variantId] = only.split(':');
  return lines.filter((line) => sameLine(line, { productId, variantId }));
}

/** The lines as a quote and an order take them. */
export const itemsOf = (lines: readonly BagLine[]): MarketItem[] =>
  lines.map(({ productId, variantId, quantity }) => ({
    productId,
    ...(variantId && { variantId }),
    quantity,
  }));

export const priceChanges = (lines: readonly BagLine[], quoted: MarketQuote['lines']) =>
  lines.flatMap((line): LineChange[] => {
    const { productId, variantId, name, unitPricePaise: from } = line;
    const now = quoted.find((each) => sameLine(each, line));
    if (!now?.inStock || now.unitPricePaise === from) return [];
    return [{ key: `${productId}:${variantId}`, productId, variantId, name, from, to: now.unitPricePaise }];
  });

/** "Club T-shirt" in size M is "T-shirt · M". */
function shortName({ name, variantLabel }: BagLine) {
  if (!variantLabel) return name;
  const word = name.trim().split(/\s+/).at(-1) ?? '';
  return `${word.charAt(0).toUpperCase()}${word.slice(1)} · ${variantLabel}`;
}

/** Lines of which some are left, but fewer than the bag holds. */
export const stockChanges = (lines: readonly BagLine[], quoted: MarketQuote['lines']) =>
  lines.flatMap((line): LineChange[] => {
    const { productId, variantId, quantity: from } = line;
    const now = quoted.find((each) => sameLine(each, line));
    const to = now && !now.inStock ? (now.stockLeft ?? 0) : 0;
    if (to <= 0 || to >= from) return [];
    return [
      { key: `${productId}:${variantId}:stock`, productId, variantId, name: shortName(line), from, to },
    ];
  });
