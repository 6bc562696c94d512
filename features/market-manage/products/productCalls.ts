import type { QueryClient } from '@tanstack/react-query';

import type { ManagedProduct } from '@/contract/market';
import type { NewProduct, ProductChange } from '@/contract/productWrites';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { screenReads } from '@/core/api/screenReads';
import { manageProductQuery, marketKey } from '@/core/queries/market';
import { makeOnce } from '@/core/writes/sendOnce';
import { createOnce } from '@/features/selling/createOnce';

const PRODUCTS = '/v1/communities/{communityId}/market/manage/products';
const PRODUCT = '/v1/communities/{communityId}/market/manage/products/{productId}';

/** Past the cache: pieces are sold while a form is open. */
export const readProduct = (communityId: string, productId: string) =>
  answerOf(api.GET(PRODUCT, { params: { path: { communityId, productId } } }));

export const createProduct = (communityId: string, body: NewProduct) =>
  makeOnce(['product', communityId], body, (clientKey) =>
    answerOf(api.POST(PRODUCTS, { params: { path: { communityId } }, body: { ...body, clientKey } })),
  );

export const createProductOnce = (communityId: string) =>
  createOnce(async () => (await answerOf(api.GET(PRODUCTS, { params: { path: { communityId } } }))).products);

export const changeProduct = (communityId: string, productId: string, body: ProductChange) =>
  answerOf(api.PATCH(PRODUCT, { params: { path: { communityId, productId } }, body }));

export function showSavedProduct(client: QueryClient, communityId: string, product: ManagedProduct) {
  screenReads.drop();
  void client.invalidateQueries({ queryKey: marketKey(communityId) });
  client.setQueryData(manageProductQuery(communityId, product.id).queryKey, product);
}
