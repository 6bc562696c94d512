import { useMay } from '@/core/communities/useMay';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

/** What of the shop the person may run. Until the role is known nothing is closed. */
export function useShopRights(communityId: string) {
  const may = useMay(communityId);
  const isKnown = useMyCommunities().all.some(({ id }) => id === communityId);
  return {
    products: !isKnown || may('products.manage'),
    orders: !isKnown || may('orders.manage'),
  };
}
