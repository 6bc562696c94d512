import { useQuery } from '@tanstack/react-query';

import { manageProductsQuery } from '@/core/queries/market';

/** What the shop can send by post in one size, and the one of these that is the kit. */
export function useKitProducts(communityId: string, kitProductId: string | null) {
  const query = useQuery(manageProductsQuery(communityId));
  const all = query.data?.products ?? [];
  return {
    query,
    products: all.filter(
      ({ kind, status, variants }) => kind === 'physical' && status !== 'archived' && variants.length === 0,
    ),
    picked: all.find(({ id }) => id === kitProductId),
  };
}
