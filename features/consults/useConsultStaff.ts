import { useMyCommunities } from '@/core/communities/useMyCommunities';

/** I take this community's consults, and write its reports. */
export function useConsultStaff(communityId: string) {
  const community = useMyCommunities().all.find(({ id }) => id === communityId);
  return community?.role === 'creator' || Boolean(community?.staffPermissions.includes('consult.manage'));
}
