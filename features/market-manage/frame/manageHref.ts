import { toHref } from '@/shell/toHref';

/** A page of the seller's market, such as "orders" or "new-product?productId=…". */
export const manageHref = (communityId: string, page: string) =>
  toHref(`/community/${communityId}/market/manage/${page}`);
