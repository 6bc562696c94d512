import type { MarketProduct } from '@/contract/market';
import type { NicheKey } from '@/contract/niche';
import { shipsShort } from '@/features/market/kit/productWords';
import { kindLine } from '@/features/market/nicheShop';
import type { Strings } from '@/strings/Strings';

import { firstLine } from '../buyWords';

/** Here buyers first ask when it comes. */
const DISPATCH_NICHES: ReadonlySet<NicheKey> = new Set(['beauty', 'arts_crafts', 'gaming', 'sports']);

/** The second line of a product in a niche's shop. */
export function productLine(
  strings: Strings,
  niche: NicheKey,
  product: Pick<MarketProduct, 'kind' | 'description' | 'shipping' | 'facts'> | undefined,
) {
  if (!product) return null;
  if (DISPATCH_NICHES.has(niche) && product.kind === 'physical' && product.shipping?.dispatchDays)
    return shipsShort(strings, product.shipping);
  const first = firstLine(product.description) || null;
  return niche === 'business' && !first?.includes(' · ') ? (kindLine(strings, product) ?? first) : first;
}
