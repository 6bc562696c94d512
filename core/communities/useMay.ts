import type { StaffPermission } from '@/contract/staff';

import { useMyCommunities } from './useMyCommunities';

/** What the signed-in person may do in a community: its creator everything, the team what was given to them. */
export function useMay(communityId: string, groupId?: string) {
  const mine = useMyCommunities().all.find(({ id }) => id === communityId);
  const only = mine?.staffGroupIds ?? [];
  const covers = !groupId || only.length === 0 || only.includes(groupId);
  return (permission: StaffPermission) =>
    mine?.role === 'creator' || (covers && Boolean(mine?.staffPermissions.includes(permission)));
}
