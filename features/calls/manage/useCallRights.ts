import { useMyCommunities } from '@/core/communities/useMyCommunities';

/** All of the team may read a community's calls; changing them is a right. */
export function useCallRights(communityId: string) {
  const community = useMyCommunities().all.find(({ id }) => id === communityId);
  const isCreator = community?.role === 'creator';
  return { isCreator, mayChange: isCreator || !!community?.staffPermissions.includes('products.manage') };
}
