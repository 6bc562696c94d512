import type { StaffPermission } from '@/contract/staff';
import { keep } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import type { Person } from './Person';
import type { Membership, StaffGrant, StoredCommunity } from './StoredCommunity';
import type { GroupMember, StoredGroup } from './StoredGroup';
import { protectionOf } from './protectionOf';
import type { World } from './World';

export const communityBy = (world: World, communityId: string): StoredCommunity =>
  world.communities.find(({ id }) => id === communityId) ??
  refuse(404, 'community.not_found', 'This community does not exist');

export const personBy = (world: World, personId: string): Person =>
  world.people.find(({ id }) => id === personId) ??
  refuse(404, 'account.not_found', 'This person has no account');

export const membershipOf = (community: StoredCommunity, personId: string): Membership | undefined =>
  community.members.find((member) => member.personId === personId && isIn(member));

/** A muted member reads on. */
export const isIn = ({ status }: Membership) => status === 'active' || status === 'muted';

export const isBanned = ({ members }: StoredCommunity, who: string) =>
  members.some(({ personId, status }) => personId === who && status === 'banned');

export const grantOf = (community: StoredCommunity, personId: string): StaffGrant | undefined =>
  community.team.find((grant) => grant.personId === personId);

/** The creator and the team. */
export const isStaff = (community: StoredCommunity, personId: string) =>
  community.creatorId === personId || grantOf(community, personId) !== undefined;

/** The team's form has no tick for reading sent work: it comes with the classes. */
export const rightsOf = ({ permissions }: StaffGrant): StaffPermission[] =>
  permissions.includes('courses.manage') ? [...permissions, 'submissions.review'] : permissions;

/** What the app asks with `mayIn`: in one group a grant counts only where it covers the group. */
export const may = (
  community: StoredCommunity,
  personId: string,
  permission: StaffPermission,
  groupId?: string | null,
) => {
  const grant = grantOf(community, personId);
  return (
    community.creatorId === personId ||
    (!!grant && rightsOf(grant).includes(permission) && (!groupId || covers(community, personId, groupId)))
  );
};

/** Everybody who may, the creator first: they hear of what waits for them. */
export const whoMay = (community: StoredCommunity, permission: StaffPermission, groupId?: string | null) =>
  [community.creatorId, ...community.team.map(({ personId }) => personId)].filter((personId) =>
    may(community, personId, permission, groupId),
  );

/** A community that its creator keeps out of search is found by those alone who belong to it. */
export const mayFind = (community: StoredCommunity, personId: string | undefined) =>
  community.listedInSearch ||
  (personId !== undefined &&
    (isStaff(community, personId) || membershipOf(community, personId) !== undefined));

/** The community, for people who are in it. */
export function mySide(world: World, me: Person, communityId: string): StoredCommunity {
  const community = communityBy(world, communityId);
  if (!membershipOf(community, me.id) && !isStaff(community, me.id))
    refuse(403, 'membership.required', 'Only members can see this');
  return community;
}

/**
 * The community, for its creator and those of the team whom the creator lets do this. Whatever belongs to one group
 * names it.
 */
export function mayManage(
  world: World,
  me: Person,
  communityId: string,
  permission: StaffPermission,
  groupId?: string | null,
): StoredCommunity {
  const community = communityBy(world, communityId);
  if (!may(community, me.id, permission, groupId))
    refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  return community;
}

/** Helpers decide nothing about what they paid, or owe, themselves. The creator always can: it is their money. */
export function mustBeOthers({ creatorId }: StoredCommunity, me: Person, buyerId: string) {
  if (buyerId === me.id && creatorId !== me.id)
    refuse(403, 'staff.own_purchase', 'You cannot decide this for yourself. Ask the creator or a colleague');
}

/** A grant that names groups holds in those alone. */
export function covers(community: StoredCommunity, personId: string, groupId: string) {
  const only = grantOf(community, personId)?.groupIds ?? [];
  return only.length === 0 || only.includes(groupId);
}

/**
 * Keeps a new group with its creator and the team in it. A grant that names groups takes it in: whoever makes one for the
 * team goes on running it.
 */
export function keepGroup(community: StoredCommunity, makerId: string, group: StoredGroup): StoredGroup {
  const { screenshotBlock, copyForward: copyForwardEnabled } = protectionOf(community);
  group.settings = { ...group.settings, screenshotBlock, copyForwardEnabled };
  const grant = grantOf(community, makerId);
  if (grant && grant.groupIds.length > 0) grant.groupIds = [...new Set([...grant.groupIds, group.id])];
  addToGroup(group, community.creatorId);
  for (const { personId } of community.team) addToGroup(group, personId, 'active', { withTeam: true });
  return keep(community.groups, group);
}

/** The group, unless this person's work for the team is limited to others. */
export const managedGroup = (community: StoredCommunity, me: Person, groupId: string) =>
  covers(community, me.id, groupId)
    ? groupBy(community, groupId)
    : refuse(403, 'staff.not_allowed', 'Your role does not allow this');

/** The community, for its creator and all of the team. */
export function mustBeStaff(world: World, me: Person, communityId: string): StoredCommunity {
  const community = communityBy(world, communityId);
  if (!isStaff(community, me.id)) refuse(403, 'staff.not_allowed', 'Only the team can see this');
  return community;
}

export function mustCreate(world: World, me: Person, communityId: string): StoredCommunity {
  const community = communityBy(world, communityId);
  if (community.creatorId !== me.id) refuse(403, 'creator.only', 'Only the creator can do this');
  return community;
}

export const groupBy = (community: StoredCommunity, groupId: string): StoredGroup =>
  community.groups.find(({ id }) => id === groupId) ??
  refuse(404, 'group.not_found', 'This group does not exist');

/** A new member has read all that was said before. */
export function addToGroup(
  group: StoredGroup,
  personId: string,
  status: GroupMember['status'] = 'active',
  way: Pick<GroupMember, 'letInFree' | 'withTeam'> = {},
) {
  const now = new Date().toISOString();
  group.members = group.members.filter((member) => member.personId !== personId);
  group.members.push({ personId, status, joinedAt: now, mutedUntil: null, readUpTo: now, ...way });
}

export const groupMember = (group: StoredGroup, personId: string) =>
  group.members.find((member) => member.personId === personId && member.status === 'active');

/** A group and its community, for those who may read it. */
export function myGroup(world: World, me: Person, path: { communityId: string; groupId: string }) {
  const community = mySide(world, me, path.communityId);
  const group = groupBy(community, path.groupId);
  if (!mayRead(community, group, me.id)) refuse(403, 'group.not_member', 'Join the group to read it');
  return { community, group };
}

export const mayRead = (community: StoredCommunity, group: StoredGroup, personId: string) =>
  isStaff(community, personId) ||
  (membershipOf(community, personId) !== undefined && groupMember(group, personId) !== undefined);
