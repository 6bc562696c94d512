import type { Group } from '@/contract/group';
import type { MessageAuthor } from '@/contract/groupMessage';
import type { StaffPermission } from '@/contract/staff';
import { mayIn } from '@/core/communities/mayIn';
import type { MyCommunity } from '@/core/communities/MyCommunity';

import type { MenuAction } from './postMenuRows';

const NEEDS: Partial<Record<MenuAction, StaffPermission[]>> = {
  pin: ['posts.manage'],
  closeAlert: ['posts.manage'],
  alertResult: ['posts.manage'],
  move: ['posts.manage'],
  archive: ['posts.manage'],
  phrase: ['moderation.rules'],
  restrict: ['members.manage'],
  ban: ['members.manage'],
  delete: ['posts.manage', 'moderation.review'],
};

/** What belongs to the whole community is not asked for in one group. */
const EVERYWHERE: MenuAction[] = ['phrase', 'restrict', 'ban'];

/** Only the creator restricts the team. */
const RESTRICTS: MenuAction[] = ['restrict', 'ban'];

/** What a person may not do with the posts of a group: the platform would refuse it. */
export function notAllowed(
  me: MyCommunity | null | undefined,
  group: Pick<Group, 'id' | 'settings'> | undefined,
  { isMe, isStaff }: Pick<MessageAuthor, 'isMe' | 'isStaff'>,
): MenuAction[] {
  const isTeam = mayIn(me, 'team');
  const kept: MenuAction[] = !isTeam && group?.settings.copyForwardEnabled === false ? ['copy', 'share'] : [];
  const ruled = Object.keys(NEEDS) as MenuAction[];
  // In a paused community everybody reads, and nobody writes.
  if (me?.communityStatus === 'suspended') return [...kept, ...ruled];
  if (!isTeam) return kept;
  const may = (action: MenuAction) =>
    (!isStaff || mayIn(me, 'creator') || !RESTRICTS.includes(action)) &&
    NEEDS[action]!.some((right) => mayIn(me, right, EVERYWHERE.includes(action) ? undefined : group?.id));
  return ruled.filter((action) => !may(action) && !(isMe && action === 'delete'));
}
