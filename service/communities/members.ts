import type { CommunityMember, MemberAction } from '@/contract/members';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { paysOutside } from '../creators/outsidePlans';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { enterOpenGroups, questionOf, removalsOf, requestsOf, takeUpPlaces } from '../groups/joinRequests';
import { comeBackToPaid } from '../groups/wayBack';
import { goOnWithPlans, stopPlans } from '../money/endPlans';
import { freePlaces, hasRunOut } from '../money/planAccess';
import { plansHeld } from '../money/plansHeld';
import { notify } from '../people/notifications';
import { audit } from './audit';
import { endMembership } from './comings';
import { endsWithBan } from './endsWithBan';
import { giveBackSeats } from '../events/endTicket';
import { decide, decisionsOf, strikesOf, takeBack } from '../desk/decisions';
import { postToReport, reportedPost } from '../desk/storedReports';
import { passesFilter } from './memberFilters';
import { isOut, takeOut } from './takeOut';
import {
  communityBy,
  covers,
  grantOf,
  managedGroup,
  groupMember,
  isIn,
  isStaff,
  may,
  mayManage,
  membershipOf,
  personBy,
} from '../world/access';
import type { Person } from '../world/Person';
import type { Membership, StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

const HOUR = 3_600_000;

const isMuted = ({ status, silencedUntil }: Membership) =>
  status === 'active' && (silencedUntil ?? '') > new Date().toISOString();

export function memberView(
  world: World,
  community: StoredCommunity,
  membership: Membership,
): CommunityMember {
  const { id, personId, alias, joinedAt, status } = membership;
  const { displayName, avatarKey } = personBy(world, personId);
  const role = personId === community.creatorId ? 'owner' : (grantOf(community, personId)?.role ?? 'member');
  const mutedUntil = isMuted(membership) ? membership.silencedUntil : null;
  const paying =
    isIn(membership) &&
    (paysOutside(community, personId) || plansHeld(world, community, personId).length > 0);
  const view = { membershipId: id, displayName, alias, avatarKey, joinedAt, role, mutedUntil, paying };
  return { ...view, status: mutedUntil ? 'muted' : status };
}

/** A mute holds in the whole community; a removal may be from it or from the one group. */
function listed(community: StoredCommunity, group: StoredGroup | null, only: string | undefined) {
  const isInside = ({ personId }: Membership) => !group || groupMember(group, personId) !== undefined;
  const wasRemoved = (member: Membership) =>
    group && !isInside(member) && removalsOf(group).some(({ personId }) => personId === member.personId);
  return community.members.filter((member) => {
    if (only === 'muted') return isMuted(member);
    if (only === 'team')
      return isStaff(community, member.personId) && membershipOf(community, member.personId);
    return only === 'removed'
      ? isOut(member) || wasRemoved(member)
      : member.status !== 'left' && member.status !== 'pending' && isInside(member);
  });
}

function inGroup(group: StoredGroup, { personId }: Membership, view: CommunityMember): CommunityMember {
  const member = groupMember(group, personId);
  if (!member) return view;
  const way = member.invited ? 'invite' : group.joinMode;
  return {
    ...view,
    joinedAt: member.joinedAt > view.joinedAt ? member.joinedAt : view.joinedAt,
    grantedVia: view.role === 'member' ? way : 'open',
  };
}

const rankOf = ({ role }: CommunityMember) => (role === 'owner' ? 0 : role === 'member' ? 2 : 1);

on('GET /v1/communities/{communityId}/members', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = query.groupId ? managedGroup(community, me, query.groupId) : null;
  const members = listed(community, group, query.only)
    .map((membership) => {
      const view = memberView(world, community, membership);
      return group ? inGroup(group, membership, view) : view;
    })
    .filter(passesFilter(world, community, query))
    .toSorted(
      (a, b) =>
        ((group || query.only === 'team') && rankOf(a) - rankOf(b)) || b.joinedAt.localeCompare(a.joinedAt),
    );
  const [start, limit] = [Number(query.cursor) || 0, Number(query.limit) || 50];
  return {
    members: members.slice(start, start + limit),
    nextCursor: start + limit < members.length ? String(start + limit) : null,
  };
});

const ACTIONS = ['mute', 'unmute', 'warn', 'ban', 'unban', 'remove'] as const;

/** Nobody restricts the creator or themselves, and only the creator restricts the team. */
export const mayRestrict = (community: StoredCommunity, me: Person, { personId }: Membership) =>
  personId !== community.creatorId &&
  personId !== me.id &&
  (me.id === community.creatorId || !grantOf(community, personId));

/** The member, unless this person may not restrict them. */
export function restrictable(community: StoredCommunity, me: Person, membershipId: string): Membership {
  const member = community.members.find(({ id }) => id === membershipId);
  if (!member) return refuse(404, 'membership.not_found', 'This person is not a member');
  if (member.personId === community.creatorId)
    refuse(403, 'staff.not_allowed', 'The creator cannot be restricted');
  if (!mayRestrict(community, me, member))
    refuse(403, 'staff.not_allowed', 'Only the creator can restrict the team');
  return member;
}

/** A colleague was faster, or an answer was lost. Taking somebody out ends no ban, and lifting a mute lifts none. */
function isSettled(member: Membership, action: MemberAction['action']) {
  if (action === 'ban') return member.status === 'banned';
  if (action === 'remove') return isOut(member) || member.status === 'left';
  return action === 'unban' ? !isOut(member) : action === 'unmute' && !isMuted(member);
}

/** A colleague has pressed at the same time, or the report stayed open after the warning: it is still one strike. */
const wasWarned = (community: StoredCommunity, messageId: string) =>
  decisionsOf(community).some(({ warnedFor }) => warnedFor === messageId);

/** What somebody is muted or banned for, so that they read it, and whoever looks again. */
function postFor(world: World, community: StoredCommunity, { personId }: Membership, messageId: string) {
  const post = reportedPost(world, messageId) ?? postToReport(world, messageId);
  const isTheirs = post?.authorId === personId && community.groups.some(({ id }) => id === post.groupId);
  return isTheirs ? post : undefined;
}

/** What the team does with one member, wherever it decides so. */
export function actOnMember(
  world: World,
  community: StoredCommunity,
  me: Person,
  { membershipId, ...sent }: MemberAction & { membershipId: string },
  { forLog = false, withPost = false } = {},
) {
  const member = restrictable(community, me, membershipId);
  const isTheirs = (plan: { buyerId: string; communityId: string }) =>
    plan.buyerId === member.personId && plan.communityId === community.id;
  const reason = sent.reason ? checkText(sent, 'reason', { max: 500 }) : null;
  const action = checkOneOf(sent, 'action', ACTIONS);
  if (isSettled(member, action)) return memberView(world, community, member);
  // A colleague took them out meanwhile, or they have left: a mute or a warning would only puzzle them.
  if ((action === 'mute' || action === 'warn') && !membershipOf(community, member.personId))
    return withPost
      ? memberView(world, community, member)
      : refuse(409, 'membership.gone', 'This person is not a member');
  const warnedFor = action === 'warn' && sent.messageId ? checkText(sent, 'messageId') : undefined;
  if (warnedFor && wasWarned(community, warnedFor)) return memberView(world, community, member);

  let until: string | undefined;
  if (action === 'mute') {
    const hours = checkWhole(sent, 'hours', { min: 1, max: 8760 });
    until = new Date(Date.now() + hours * HOUR).toISOString();
    // A colleague may have muted them for longer.
    if (until > (member.silencedUntil ?? '')) member.silencedUntil = until;
  } else if (action !== 'warn') {
    member.silencedUntil = null;
    if (action === 'unmute' || action === 'unban') member.status = 'active';
    else {
      endMembership(member, action === 'ban' ? 'banned' : 'removed');
      member.placesKept = freePlaces(community, member.personId);
      stopPlans(world, isTheirs);
      takeOut(community, member.personId);
    }
    if (action === 'remove') giveBackSeats(world, community, member.personId, me);
    if (action === 'ban')
      for (const end of endsWithBan) end(world, { community, who: member.personId, by: me });
  }
  if (action === 'unban') {
    takeBack(community, member.personId, ['ban', 'remove', 'mute']);
    goOnWithPlans(world, isTheirs);
    // Whose paid time is over comes back by paying, as anybody does, and has their groups again then.
    if (hasRunOut(world, community, member)) member.status = 'left';
    else {
      enterOpenGroups(community, member.personId);
      takeUpPlaces(community, member);
      comeBackToPaid(world, community, member.personId);
    }
    tellLetBack(world, community, me, member);
  } else {
    if (action === 'unmute') takeBack(community, member.personId, ['mute']);
    decide(world, community, {
      action: action === 'remove' ? 'expel' : action,
      subjectKind: 'member',
      subjectId: member.id,
      personId: member.personId,
      by: me,
      hours: action === 'mute' ? sent.hours : undefined,
      until,
      reason,
      forLog,
      strike: action === 'warn',
      warnedFor,
      post: sent.messageId ? postFor(world, community, member, sent.messageId) : undefined,
    });
  }
  return memberView(world, community, member);
}

function tellLetBack(world: World, community: StoredCommunity, me: Person, member: Membership) {
  const { id, personId } = member;
  audit(community, {
    by: me,
    action: 'member.unban',
    target: { kind: 'member', id },
    aboutId: personId,
  });
  notify(world, personId, {
    type: 'community.unban',
    title: asWritten(community.name),
    body: isIn(member)
      ? 'You are back in this community.'
      : 'The decision was taken back. You can join again.',
    communityId: community.id,
    link: `/community/${community.id}`,
  });
}

on('PATCH /v1/communities/{communityId}/members/{membershipId}', ({ world, me, path, body }) =>
  actOnMember(world, mayManage(world, me, path.communityId, 'members.manage'), me, {
    ...body,
    membershipId: path.membershipId,
  }),
);

on('GET /v1/communities/{communityId}/members/{membershipId}/summary', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  if (!may(community, me.id, 'members.manage')) mayManage(world, me, path.communityId, 'moderation.review');
  const member = community.members.find(({ id }) => id === path.membershipId);
  if (!member) return refuse(404, 'membership.not_found', 'This person is not a member');
  const answers = community.groups.flatMap((group) =>
    requestsOf(group).flatMap((request) => {
      const { personId, answer, createdAt: at } = request;
      return answer && personId === member.personId && covers(community, me.id, group.id)
        ? [{ groupName: group.name, at, question: questionOf(group, request) ?? null, answer }]
        : [];
    }),
  );
  return {
    joinedAt: member.joinedAt,
    strikes: strikesOf(community, member.personId),
    answers: answers.toSorted((a, b) => b.at.localeCompare(a.at)),
  };
});
