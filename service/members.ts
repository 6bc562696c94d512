import type { Member } from '@/contract/members';
import { on } from './frame/on';
import { grantOf, groupBy, groupMember, mayManage, personBy } from './world/access';

on('GET /v1/communities/{communityId}/members', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = query.groupId ? groupBy(community, query.groupId) : null;
  const members = community.members
    .filter(({ personId, status }) => status !== 'left' && (!group || groupMember(group, personId)))
    .toSorted((a, b) => b.joinedAt.localeCompare(a.joinedAt));
  const [start, limit] = [Number(query.cursor) || 0, Number(query.limit) || 50];
  return {
    members: members.slice(start, start + limit).map(({ id, personId, alias, joinedAt }): Member => {
      const { displayName, avatarKey } = personBy(world, personId);
      return {
        membershipId: id,
        displayName,
        alias,
        avatarKey,
        joinedAt,
        role: personId === community.creatorId ? 'creator' : (grantOf(community, personId)?.role ?? 'member'),
        ...(group && { grantedVia: group.joinMode }),
      };
    }),
    nextCursor: start + limit < members.length ? String(start + limit) : null,
  };
});
