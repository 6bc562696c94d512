import type { StaffPermission } from '@/contract/staff';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

/** All of the team may read an event and check its guests in; the rest takes a right. */
export function useEventRights(communityId: string) {
  const community = useMyCommunities().all.find(({ id }) => id === communityId);
  const isCreator = community?.role === 'creator';
  const may = (right: StaffPermission) => isCreator || !!community?.staffPermissions.includes(right);
  return { isCreator, mayChange: may('products.manage'), mayRefund: may('orders.manage') };
}
