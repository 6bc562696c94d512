import type { Group, GroupType } from '@/contract/group';
import { platformTime } from '@/core/clock/platformTime';

type Rules = Pick<Group, 'type' | 'archivedAt' | 'membership'> & {
  access: Pick<Group['access'], 'membersCanPost'>;
};

export const defaultMembersCanPost = (type: GroupType) => type !== 'broadcast';

/** Where they do not, whoever has left the team changes no post of theirs either. */
export const membersWrite = ({ type, access }: Rules) => type !== 'broadcast' && access.membersCanPost;

export function canPostIn(group: Rules | null | undefined, isStaff: boolean): boolean {
  if (!group || group.archivedAt) return false;
  return isStaff || (group.membership === 'active' && membersWrite(group));
}

/** The person belongs to the group, and only reads it. */
export const readsOnly = (group: Rules | null | undefined, isStaff: boolean): boolean =>
  Boolean(group && !group.archivedAt && group.membership === 'active') && !canPostIn(group, isStaff);

export const unarchivedGroups = <G extends Pick<Group, 'archivedAt'>>(groups: readonly G[]): G[] =>
  groups.filter(({ archivedAt }) => !archivedAt);

export const isArchivedPost = (archiveAt: string | null | undefined, now = platformTime()) =>
  Boolean(archiveAt) && Date.parse(archiveAt!) <= now;
