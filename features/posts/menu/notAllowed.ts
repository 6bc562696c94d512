import type { Group } from '@/contract/group';
import type { StaffPermission } from '@/contract/staff';
import type { MyCommunity } from '@/core/communities/MyCommunity';

import type { MenuAction } from './postMenuRows';

const NEEDS: Partial<Record<MenuAction, StaffPermission>> = {
  pin: 'posts.manage',
  move: 'posts.manage',
  archive: 'posts.manage',
  phrase: 'moderation.rules',
  restrict: 'members.manage',
  ban: 'members.manage',
  delete: 'posts.manage',
};

/** What a person may not do with the posts of a group: the platform would refuse it. */
export function notAllowed(
  me: Pick<MyCommunity, 'role' | 'staffPermissions'> | undefined,
  group: Pick<Group, 'settings'> | undefined,
  isMine: boolean,
): MenuAction[] {
  if (!me || me.role === 'member')
    return group?.settings.copyForwardEnabled === false ? ['copy', 'share'] : [];
  if (me.role === 'creator') return [];
  return (Object.keys(NEEDS) as MenuAction[]).filter(
    (action) => !me.staffPermissions.includes(NEEDS[action]!) && !(isMine && action === 'delete'),
  );
}
