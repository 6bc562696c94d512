import type { StaffPermission } from '@/contract/staff';

import type { MyCommunity } from './MyCommunity';

/** What a page, a row or a press asks for: a permission that the creator gave, any place in the team, or the creator. */
export type Right = StaffPermission | 'team' | 'creator';

type Mine = Pick<MyCommunity, 'role' | 'staffPermissions' | 'staffGroupIds'>;

/** Whether a person may do this in their community, or in one group of it. The platform decides in the same way. */
export function mayIn(mine: Mine | null | undefined, right: Right, groupId?: string) {
  if (!mine || mine.role === 'member') return false;
  if (mine.role === 'creator' || right === 'team') return true;
  const only = mine.staffGroupIds ?? [];
  const covers = !groupId || only.length === 0 || only.includes(groupId);
  return right !== 'creator' && covers && mine.staffPermissions.includes(right);
}
