import type { ProgramDetail } from '@/contract/programs';

/** What comes with another product is sold on that product's page. */
export const buyPath = (
  communityId: string,
  {
    id,
    sellPricePaise,
    productId,
    bundleId,
  }: Pick<ProgramDetail, 'id' | 'sellPricePaise' | 'productId' | 'bundleId'>,
) =>
  sellPricePaise === null
    ? `/community/${communityId}/market/products/${bundleId ?? productId}`
    : `/buy/${productId}?returnTo=/community/${communityId}/programs/${id}`;
