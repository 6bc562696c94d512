/*
 * Lists a community's members page by page and lets its managers mute, ban or remove them. Both
 * handlers pass mayManage with 'members.manage' before they touch a membership, and both answer
 * with the same view, joined from the membership, the person and their grant. An action is written
 * straight onto the stored membership, which stays in community.members; the list then leaves out
 * whoever has the status 'left'. Banning and removing also run takeOut, which clears the team and
 * the groups.
 */
import type { Member } from '@/contract/members';
import { checkOneOf, checkWhole } from './frame/checkField';
import { on } from './frame/on';
import { refuse } from './frame/Refusal';
import { requestsOf } from './joinRequests';
import { notify } from './notifications';
import { grantOf, groupBy, groupMember, mayManage, personBy } from './world/access';
import type { Membership, StoredCommunity } from './world/StoredCommunity';
import type { World } from './world/World';

const HOUR = 3_600_000;

const TOLD = {
  mute: 'You can read, but not post for a while.',
  unmute: 'You can post again.',
  ban: 'You were removed from this community.',
  remove: 'You were removed from this community.',
};

function memberView(world: World, community: StoredCommunity, membership: Membership): Member {
  const { id, personId, alias, joinedAt } = membership;
  const { displayName, avatarKey } = personBy(world, personId);
  // The creator is tested first, so a grant they may hold never changes the role shown.
  const role =
    personId === community.creatorId ? 'creator' : (grantOf(community, personId)?.role ?? 'member');
  return { membershipId: id, displayName, alias, avatarKey, joinedAt, role };
}

/** Who comes back begins anew: in no group, on no team, and with no request that still waits. */
export function takeOut(community: StoredCommunity, leaverId: string) {
  community.team = community.team.filter(({ personId }) => personId !== leaverId);
  for (const group of community.groups) {
    // Only pending requests change; those already answered keep their status.
    for (const request of requestsOf(group))
      if (request.personId === leaverId && request.status === 'pending') request.status = 'rejected';
    group.members = group.members.filter(({ personId }) => personId !== leaverId);
  }
}

on('GET /v1/communities/{communityId}/members', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = query.groupId ? groupBy(community, query.groupId) : null;
  const members = community.members
    .filter(({ personId, status }) => status !== 'left' && (!group || groupMember(group, personId)))
    .toSorted((a, b) => b.joinedAt.localeCompare(a.joinedAt));
  // The cursor is an offset into the sorted list. With 120 members and pages of 50 it goes '50',
  // '100', then null, since 100 + 50 passes 120. A limit of 0 or one that is no number becomes 50.
  const [start, limit] = [Number(query.cursor) || 0, Number(query.limit) || 50];
  return {
    members: members.slice(start, start + limit).map((membership) => ({
      ...memberView(world, community, membership),
      ...(group && { grantedVia: group.joinMode }),
    })),
    nextCursor: start + limit < members.length ? String(start + limit) : null,
  };
});

on('PATCH /v1/communities/{communityId}/members/{membershipId}', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const member = community.members.find(({ id }) => id === path.membershipId);
  if (!member) return refuse(404, 'membership.not_found', 'This person is not a member');
  if (member.personId === community.creatorId)
    refuse(403, 'staff.not_allowed', 'The creator cannot be restricted');
  // Nobody restricts themselves, and a member with a grant can only be restricted by the creator.
  if (member.personId === me.id || (grantOf(community, member.personId) && me.id !== community.creatorId))
    refuse(403, 'staff.not_allowed', 'Only the creator can restrict the team');

  const action = checkOneOf(body, 'action', ['mute', 'unmute', 'ban', 'unban', 'remove']);
  if (action === 'mute') {
    const hours = checkWhole(body, 'hours', { min: 1, max: 8760 });
    // A mute leaves the status alone and ends by its date: 24 hours adds 86,400,000 ms.
    member.silencedUntil = new Date(Date.now() + hours * HOUR).toISOString();
  } else {
    member.silencedUntil = null;
    // Lifting a ban gives 'left', not 'active', so the person does not become a member again by
    // it.
    member.status = { unmute: 'active', ban: 'banned', unban: 'left', remove: 'removed' }[
      action
    ] as Membership['status'];
    if (action === 'ban' || action === 'remove') takeOut(community, member.personId);
  }
  // 'unban' has no entry in TOLD, so it sends no notification.
  const told = TOLD[action as keyof typeof TOLD];
  if (told)
    notify(world, member.personId, {
      type: `community.${action}`,
      title: community.name,
      body: told,
      link: `/community/${community.id}`,
      communityId: community.id,
    });
  return memberView(world, community, member);
});
