import { useMay } from '@/core/communities/useMay';
import { useIsOwner } from '@/features/payments/owner/useIsOwner';

/** All of the team may read a community's calls; changing them is a right. */
export const useCallRights = (communityId: string) => ({
  isCreator: useIsOwner(communityId),
  mayChange: useMay(communityId)('products.manage'),
});
