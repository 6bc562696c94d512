import { queryOptions } from '@tanstack/react-query';

import type { ProductForSale } from '@/contract/checkout';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { toHref } from '@/shell/toHref';

/** What the address of the buy page says. */
export interface BuyParams {
  productId: string;
  communityId?: string;
  /** Set when the buyer comes from the community's public page. */
  handle?: string;
  /** "1" for a pack of credits. */
  credits?: string;
  returnTo?: string;
  /** The code of the offer that the buyer comes from. */
  coupon?: string;
}

export const productForSaleQuery = (productId: string) =>
  queryOptions({
    queryKey: ['checkout', 'product', productId],
    queryFn: () => answerOf(api.GET('/v1/products/{productId}', { params: { path: { productId } } })),
  });

export type PurchaseKind = 'subscription' | 'credits' | 'course' | 'digital';

export function purchaseKindOf(product: ProductForSale, { credits }: BuyParams): PurchaseKind {
  if (product.kind === 'subscription') return 'subscription';
  if (credits === '1' || product.kind === 'credits') return 'credits';
  return product.courseId ? 'course' : 'digital';
}

/** Where what was bought is; null for a thing that has no page of its own. */
export function targetOf(
  { courseId, groupId, community }: ProductForSale,
  kind: PurchaseKind,
  returnTo?: string,
) {
  if (courseId) return toHref(`/courses/${courseId}`);
  const asker = returnTo?.startsWith('/community/') ? toHref(returnTo) : null;
  if (kind === 'credits') return asker ?? toHref('/credits');
  if (asker) return asker;
  return groupId && community ? toHref(`/community/${community.id}/groups/${groupId}`) : null;
}

/** Where its creator changes it. */
export function editorOf({ id, kind, courseId, groupId }: ProductForSale, communityId: string) {
  const inCommunity = (path: string) => toHref(`/community/${communityId}/${path}`);
  if (courseId) return inCommunity(`courses/${courseId}/edit`);
  if (groupId) return inCommunity(`groups/${groupId}/settings`);
  return inCommunity(
    kind === 'subscription' ? 'plans' : `market/manage/new-product?productId=${id}&from=page`,
  );
}
