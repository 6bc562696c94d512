/*
 * Picks at most one tag for a product, testing in a fixed order: draft, owned, to be paid, then
 * stock. Null means there is nothing to tag.
 */
import type { ManagedProduct, MarketProduct } from '@/contract/market';
import type { TagTone } from '@/kit/marks/Tag';
import type { Strings } from '@/strings/Strings';

import { stockOf } from './stockOf';

/** What is worth saying of a product before it is opened, if anything. */
export function productStatus(
  { market, yourDay }: Pick<Strings, 'market' | 'yourDay'>,
  product: MarketProduct & Partial<Pick<ManagedProduct, 'status'>>,
): { label: string; tone: TagTone } | null {
  if (product.status === 'draft') return { label: market.draft, tone: 'gold' };
  // The first match wins: an owned product that has since sold out is tagged as owned, and its
  // stock is not looked at.
  if (product.owned) return { label: market.owned, tone: 'mint' };
  if (product.toPay) return { label: yourDay.toPay, tone: 'gold' };
  const stock = stockOf(product);
  if (stock === 'out') return { label: market.soldOut, tone: 'danger' };
  return stock === 'low' ? { label: market.fewLeft, tone: 'gold' } : null;
}
