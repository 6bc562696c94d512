import { useQuery } from '@tanstack/react-query';

import type { ManagedProduct } from '@/contract/market';
import { marketKey } from '@/core/queries/market';

import { heldPricePaise } from './heldPrices';

/** The prices that wait on this phone, by product. Read again with the market's own lists. */
export function useHeldProductPrices(
  communityId: string,
  products: readonly Pick<Partial<ManagedProduct> & { id: string }, 'id' | 'priceWaits'>[],
) {
  const ids = products.flatMap(({ id, priceWaits }) => (priceWaits ? id : []));
  const { data } = useQuery({
    queryKey: [...marketKey(communityId), 'held-prices', ids],
    queryFn: async () =>
      Object.fromEntries(
        await Promise.all(ids.map(async (id) => [id, await heldPricePaise('product', id)] as const)),
      ),
    enabled: ids.length > 0,
    networkMode: 'always',
    refetchOnMount: 'always',
  });
  return data ?? {};
}
