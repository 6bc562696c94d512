/*
 * Chooses the one line under a product's name on a shop's card. cardLineFor looks at the whole
 * list once and returns a function for single products, so it has to be given all the products
 * that are shown together.
 */
import type { MarketProduct } from '@/contract/market';
import type { Strings } from '@/strings/Strings';

import { kindLine } from '../nicheShop';

function factsLine(
  { market, nicheB: { nicheShop } }: Strings,
  { kind, facts, shipping, description }: MarketProduct,
) {
  const days = shipping?.dispatchDays;
  const sizes =
    facts.sizeRange && (days?.max ? nicheShop.sizeDays(facts.sizeRange, days.max) : facts.sizeRange);
  // The size comes first, joined with the longest dispatch time when one is known, then the
  // format, then the kind word.
  const told = sizes || facts.format || facts.kindWord;
  if (told) return told;
  return kind === 'physical' && days
    ? market.shipsIn(days.min, days.max)
    : description.split('\n')[0]?.trim();
}

/** The line on a shop's cards: its niche's own; the kind, where goods and files stand side by side; else a fact. */
export function cardLineFor(
  strings: Strings,
  products: readonly MarketProduct[],
  nicheLine?: (product: MarketProduct) => string | null,
) {
  const isMixed = new Set(products.map(({ kind }) => kind)).size > 1;
  const lineOf =
    nicheLine ?? ((product: MarketProduct) => (isMixed ? kindLine : factsLine)(strings, product));
  // `||` also catches an empty string, such as a blank description, so a card is not left without
  // words.
  return (product: MarketProduct) =>
    lineOf(product) || (product.kind === 'digital' ? strings.market.kindDownload : strings.market.kindShips);
}
