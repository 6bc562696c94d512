import type { StaffPermission } from '@/contract/staff';

import { useMyCommunities } from './useMyCommunities';

/** What the signed-in person may do in a community: its creator everything, the team what was given to them. */
export function useMay(communityId: string) {
  const mine = useMyCommunities().all.find(({ id }) => id === communityId);
  return (permission: StaffPermission) =>
    mine?.role === 'creator' || Boolean(mine?.staffPermissions.includes(permission));
}
