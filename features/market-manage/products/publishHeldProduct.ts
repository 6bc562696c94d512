/*
 * Puts a waiting draft on sale with the values held for it under its id. It gives null and writes
 * nothing if the product is no draft, may not wait for a price or has nothing held.
 */
import { dropHeldPrice, heldJson } from '@/features/selling/heldPrices';

import { mayWaitForPrice, type Prices } from './editor/productFields';
import { changeProduct, readProduct } from './productCalls';

export async function publishHeldProduct(communityId: string, id: string) {
  const [product, held] = [await readProduct(communityId, id), await heldJson<Prices>('product', id)];
  if (product.status !== 'draft' || !mayWaitForPrice(product) || !held) return null;
  const body = { ...held, priceWaits: false, status: 'active' } as const;
  const { name } = await changeProduct(communityId, id, body);
  // Only after the write: if that fails, what is held is still there for another try.
  await dropHeldPrice('product', id);
  return name;
}
