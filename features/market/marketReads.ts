import { useQuery } from '@tanstack/react-query';

import type { OrderItem } from '@/contract/orders';
import { useCurrent } from '@/core/communities/useCurrent';
import { useIsMember, useMyCommunities } from '@/core/communities/useMyCommunities';
import { catalogueQuery } from '@/core/queries/courses';
import { groupsQuery } from '@/core/queries/groups';
import {
  giftOptionsQuery,
  marketProductQuery,
  marketQuery,
  myMarketOrderQuery,
  myMarketOrdersQuery,
  pincodeQuery,
  retiredProductQuery,
} from '@/core/queries/market';

import { photoOf } from './kit/photoOf';

/** The shop of a community that I am in. */
export function useMarket(communityId: string | null | undefined) {
  const isMember = useIsMember(communityId);
  return useQuery({ ...marketQuery(communityId ?? ''), enabled: Boolean(communityId && isMember) });
}

/** The photos of what is in the shop; its team sees them, too. */
export function useProductPhotos(communityId: string | null | undefined) {
  const isIn = useMyCommunities().all.some(({ id }) => id === communityId);
  const { data } = useQuery({ ...marketQuery(communityId ?? ''), enabled: isIn });
  return ({ productId, variantLabel }: Pick<OrderItem, 'productId' | 'variantLabel'>) => {
    const product = data?.products.find(({ id }) => id === productId);
    return product && photoOf(product, variantLabel);
  };
}

/** I am a member of the current community, and its shop is known to be empty. */
export function useMarketIsEvents() {
  const { current } = useCurrent();
  return useMarket(current?.role === 'member' ? current.id : null).data?.products.length === 0;
}

export const useMarketProduct = (communityId: string, productId: string) =>
  useQuery(marketProductQuery(communityId, productId));

export const useRetiredProduct = (communityId: string, productId?: string | null) =>
  useQuery(retiredProductQuery(communityId, productId ?? ''));

export const usePincode = (communityId: string, pincode: string, state: string) =>
  useQuery(pincodeQuery(communityId, pincode, state));

export const useMyMarketOrders = (communityId: string) => useQuery(myMarketOrdersQuery(communityId));

export const useMyMarketOrder = (communityId: string, orderId?: string | null) =>
  useQuery(myMarketOrderQuery(communityId, orderId ?? ''));

export const useMarketCourses = (communityId: string) => useQuery(catalogueQuery(communityId));

export const useGiftOptions = (communityId: string) => useQuery(giftOptionsQuery(communityId));

export const useGroups = (communityId: string) => useQuery(groupsQuery(communityId));
