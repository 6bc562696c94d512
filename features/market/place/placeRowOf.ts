/*
 * Works out the words, the look and the allowed action for a product's row, without drawing
 * anything. Stock counts only for a physical product without variants, and from it follow the
 * look, the bar and the stock words.
 */
import type { MarketProduct } from '@/contract/market';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

import type { BuyParent06Item as SeatsItem } from '../designs/BuyParent06';
import { factLine } from '../product/factLine';

const DANGER_AT = 3;
const GOLD_AT = 10;

type Texts = Strings['shopPlace'];

function stockLine(stock: number, texts: Texts): Pick<SeatsItem, 'seats' | 'seatsNote'> {
  // A count below zero is told as 0 left.
  if (stock <= DANGER_AT) return { seats: { text: texts.onlyLeft(Math.max(0, stock)), tone: 'danger' } };
  if (stock <= GOLD_AT) return { seats: { text: texts.left(stock), tone: 'gold' } };
  return { seatsNote: texts.inStock(stock) };
}

export type PlacedProduct = Pick<
  MarketProduct,
  'kind' | 'variants' | 'pricePaise' | 'mrpPaise' | 'stock' | 'stockStart' | 'facts' | 'description' | 'toPay'
>;

export type PlaceRowFacts = ReturnType<typeof placeRowOf>;

/** What the row of a product says, and which of three looks it gets. */
export function placeRowOf(
  product: PlacedProduct,
  { arts, inBag }: { arts: boolean; inBag: boolean },
  texts: Texts,
) {
  const { kind, variants, pricePaise, mrpPaise, stockStart } = product;
  const isSimple = kind === 'physical' && variants.length === 0;
  // The last of it is theirs: ordered again, it takes the place of the order that waits.
  const stock = isSimple && !product.toPay ? product.stock : null;
  // A null stock means no limit is known here, so it does not stop adding; 0 does.
  const canAdd = isSimple && (stock === null || stock > 0);
  const price = rupees(pricePaise);
  // A former price counts only when it is above the present one, so equal prices show no
  // reduction.
  const was = mrpPaise !== null && mrpPaise > pricePaise ? rupees(mrpPaise) : null;
  const facts = factLine(product.facts) || product.description.split('\n')[0]?.trim();
  const fullPriceLook = stock === null ? (arts ? 'arts' : 'plain') : 'stock';
  // A lowered price overrides the other looks. The bar is the share already gone, and a missing or
  // zero stockStart leaves it out, which also avoids dividing by zero.
  return {
    look: was ? 'plain' : fullPriceLook,
    price,
    discounted: was !== null,
    facts,
    priceText: was ? texts.insteadOf(price, was) : price,
    stock,
    adds: canAdd && !inBag,
    button: canAdd ? texts[inBag ? 'added' : 'add'] : texts.buy,
    bar: stock !== null && stockStart ? 1 - stock / stockStart : undefined,
    ...(stock !== null && stockLine(stock, texts)),
  } as const;
}
