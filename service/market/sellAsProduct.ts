import type { ManagedProduct } from '@/contract/market';
import { nextId } from '../frame/ids';
import { refuse } from '../frame/Refusal';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { blankProduct, productsOf } from './storedProducts';

interface SoldAs extends Pick<ManagedProduct, 'status'> {
  productId: string | null;
  name: string;
  description?: string | null;
  pricePaise: number;
}

/**
 * Gives a program, a series of tests or a paid review its product, which is sold, refunded and listed like any other.
 * Its price stands there alone.
 */
export function sellAsProduct(
  world: World,
  community: StoredCommunity,
  { productId, name, description, pricePaise, status }: SoldAs,
): string {
  if (status === 'active' && pricePaise > 0 && !personBy(world, community.creatorId).verified)
    refuse(403, 'creator.unverified', 'Verify yourself before you sell');
  const products = productsOf(community);
  let product = products.find(({ id }) => id === productId);
  if (!product) {
    product = blankProduct(nextId(), 'digital');
    products.push(product);
  }
  Object.assign(product, { name, description: description ?? '', pricePaise, status });
  return product.id;
}
