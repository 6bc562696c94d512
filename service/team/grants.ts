import type { GrantChange, TeamGrant } from '@/contract/team';
import type { StaffPermission, StaffRole } from '@/contract/staff';
import type { AnswerOf } from '../frame/AnswerOf';
import { audit } from '../communities/audit';
import { checkOneOf, checkText } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { asWritten, type Words } from '../frame/words';
import { letIn } from '../groups/joinRequests';
import { hasPaidFor } from '../groups/wayBack';
import { isLastPeriod } from '../money/planTime';
import { isLive, subscriptionsOf } from '../money/storedSubscriptions';
import { notify } from '../people/notifications';
import {
  addToGroup,
  grantOf,
  groupMember,
  isBanned,
  membershipOf,
  mustCreate,
  personBy,
} from '../world/access';
import type { Person } from '../world/Person';
import type { StaffGrant, StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

/*
 * The team:
 *
 * 1. Whoever is on the team is in all groups without paying, and hears where to stop a plan that goes on.
 * 2. Whoever leaves it keeps what is open to all and what they have paid for, and leaves the other groups.
 * 3. Whoever is off the team no longer speaks for it: what they had planned waits for the others, and their apps stop.
 * 4. Whoever runs classes reads the work that is sent in them. A helper who is limited to some groups does both in
 *    these, and learns like anybody else in the others.
 * 5. A group that a helper makes is theirs to run, too.
 * 6. The creator hears what a helper moves, calls off or makes free. Of an event or a class all hear who run it.
 * 7. What only some of the team may decide is told to them alone.
 * 8. Nobody decides about their own posts, but for a creator whom nobody else of the team could judge.
 * 9. Members read the team's names in all groups, but not over what somebody wrote under an alias before they joined it.
 */

const ROLES: StaffRole[] = ['moderator', 'content_manager'];

const PERMISSIONS = new Set<StaffPermission>([
  'posts.manage',
  'members.manage',
  'moderation.review',
  'moderation.rules',
  'courses.manage',
  'products.manage',
  'orders.manage',
  'settings.manage',
  'inbox.manage',
  'consult.manage',
  'submissions.review',
  'programs.manage',
]);

function checkGrant({ groups }: StoredCommunity, sent: GrantChange): GrantChange {
  const { permissions, groupIds } = sent;
  if (!Array.isArray(permissions) || permissions.some((each) => !PERMISSIONS.has(each)))
    return refuseFields({ path: ['permissions'], code: 'invalid_value' });
  if (!Array.isArray(groupIds) || groupIds.some((id) => !groups.some((group) => group.id === id)))
    return refuseFields({ path: ['groupIds'], code: 'invalid_value' });
  return { role: checkOneOf(sent, 'role', ROLES), permissions, groupIds };
}

/** A person has one place on a team, so the account names the grant, too. */
function grantView(
  world: World,
  { groups }: StoredCommunity,
  { personId, since, ...given }: Omit<StaffGrant, 'role'> & Pick<TeamGrant, 'role'>,
): AnswerOf<StaffGrant, TeamGrant> {
  const { phone, displayName, avatarKey } = personBy(world, personId);
  return {
    grantId: personId,
    accountId: personId,
    phone: phone ?? '',
    displayName,
    avatarKey,
    ...given,
    createdAt: since,
    posts: groups.reduce(
      (sum, { messages }) => sum + messages.filter(({ authorId }) => authorId === personId).length,
      0,
    ),
  };
}

/** The person hears it, and the tabs on their phone follow. */
function tell(
  world: World,
  community: StoredCommunity,
  me: Person,
  {
    personId,
    action,
    body,
    link = `/community/${community.id}`,
  }: { personId: string; action: 'added' | 'changed' | 'removed'; body: Words; link?: string },
) {
  notify(world, personId, {
    type: `community.team_${action}`,
    title: asWritten(community.name),
    body,
    communityId: community.id,
    link,
  });
  audit(community, {
    by: me,
    action: `team.${action}`,
    target: { kind: 'grant', id: personId },
    aboutId: personId,
  });
}

const grantIn = (community: StoredCommunity, grantId: string) =>
  grantOf(community, grantId) ?? refuse(404, 'team.not_found', 'This person is not on your team');

on('GET /v1/communities/{communityId}/team', ({ world, me, path }) => {
  const community = mustCreate(world, me, path.communityId);
  const { creatorId: personId, createdAt: since } = community;
  const owner = { personId, role: 'owner' as const, permissions: [], groupIds: [], since };
  return { grants: [owner, ...community.team].map((grant) => grantView(world, community, grant)) };
});

on('POST /v1/communities/{communityId}/team', ({ world, me, path, body }) => {
  const community = mustCreate(world, me, path.communityId);
  const phone = checkText(body, 'phone');
  const given = checkGrant(community, body);
  const person =
    world.people.find((each) => each.phone === phone) ??
    refuse(
      404,
      'account.not_found',
      'Nobody on zelmora has this number. Do they have an account? Then they add it there. Otherwise they sign up with it.',
    );
  if (person.id === me.id) refuse(409, 'team.owner', 'You run this community already');
  if (grantOf(community, person.id)) refuse(409, 'team.already', 'This person is on your team already');
  if (isBanned(community, person.id))
    refuse(409, 'team.banned', 'You banned this person. Let them back in first.');
  community.team.push({ personId: person.id, ...given, since: new Date().toISOString() });
  for (const group of community.groups) {
    if (groupMember(group, person.id)) continue;
    // Whoever has asked to come in waits for no answer any more.
    if (group.members.some(({ personId }) => personId === person.id)) letIn(group, person.id);
    addToGroup(group, person.id, 'active', { withTeam: true });
  }
  // Stopping it is theirs to choose: it may open more than groups, and holds those if they leave the team.
  const plans = subscriptionsOf(world).filter(
    (each) =>
      each.buyerId === person.id &&
      each.communityId === community.id &&
      each.status !== 'pending' &&
      isLive(each) &&
      !isLastPeriod(world, each),
  );
  tell(world, community, me, {
    personId: person.id,
    action: 'added',
    body: plans.length
      ? 'You are on the team now. All groups are open to you, also without a plan. Members see your name in all of them.'
      : 'You are on the team now. Members see your name in all groups.',
    link: plans.length > 1 ? '/subscriptions' : plans[0] && `/subscriptions/${plans[0].id}`,
  });
  return { id: person.id, phone };
});

on('PATCH /v1/communities/{communityId}/team/{grantId}', ({ world, me, path, body }) => {
  const community = mustCreate(world, me, path.communityId);
  const grant = grantIn(community, path.grantId);
  Object.assign(grant, checkGrant(community, body));
  tell(world, community, me, {
    personId: grant.personId,
    action: 'changed',
    body: 'What you can do on the team has changed',
  });
  return grantView(world, community, grant);
});

/**
 * The team is in every group; whoever leaves it keeps what they had before, and nothing as a stranger. A paid group has to
 * be paid for still: while they served, no plan that ended put them out.
 */
function staysIn(world: World, community: StoredCommunity, group: StoredGroup, personId: string) {
  if (!membershipOf(community, personId)) return false;
  if (hasPaidFor(world, community, group, personId)) return true;
  const member = groupMember(group, personId);
  return group.type === 'premium'
    ? !!(member?.invited || member?.letInFree)
    : group.joinMode === 'open' || !member?.withTeam;
}

on('DELETE /v1/communities/{communityId}/team/{grantId}', ({ world, me, path }) => {
  const community = mustCreate(world, me, path.communityId);
  const { personId } = grantIn(community, path.grantId);
  community.team = community.team.filter((grant) => grant.personId !== personId);
  for (const group of community.groups)
    if (!staysIn(world, community, group, personId))
      group.members = group.members.filter((member) => member.personId !== personId);
    // What they have paid for is all that holds them there now.
    else if (groupMember(group, personId)?.withTeam && hasPaidFor(world, community, group, personId))
      addToGroup(group, personId);
  tell(world, community, me, { personId, action: 'removed', body: 'You are no longer on the team' });
  return { ok: true };
});
