import { randomInt } from 'node:crypto';

import { indiaDate } from '@/contract/agreed/indiaDates';
import type { JoinOutcome, JoinWish } from '@/contract/join';
import { nextId } from '../frame/ids';
import { keep } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { leftPaid } from '../batches/fees';
import { hasEnded } from '../batches/months';
import { batchesOf } from '../batches/storedBatches';
import { entryProductOf } from './entryProduct';
import { cameWithMove, hasPaidElsewhere, openWhatWasPaid } from './imports';
import { hasPaidOutside } from '../creators/outsidePlans';
import { comeThroughLinks, groupLedTo, inviteBy, noteWish, spendInvite } from './invites';
import { joinSourcesOf } from './joinSources';
import {
  enterOpenGroups,
  isKeptOut,
  mustHaveRoom,
  mustHaveWaited,
  requestsOf,
  type StoredRequest,
  takeUpPlaces,
} from '../groups/joinRequests';
import { comeBackToPaid, hasPaidFor, isPaidFor } from '../groups/wayBack';
import { goOnWithPlans } from '../money/endPlans';
import { opensNow, subscriptionsOf } from '../money/storedSubscriptions';
import { notify, whileWaiting } from '../people/notifications';
import { addToGroup, communityBy, groupBy, membershipOf, mySide, whoMay } from '../world/access';
import type { Person } from '../world/Person';
import type { Membership, StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

const withNew = (place: string, { displayName }: Person) =>
  displayName ? asWritten(place, displayName) : { en: `${place} · Someone new`, hi: `${place} · कोई नया` };

/** The app takes the first name in it for the person. */
const asksFor = (group: string, { displayName }: Person) =>
  displayName ? asWritten(displayName, group) : { en: `Someone new · ${group}`, hi: `कोई नया · ${group}` };

/**
 * Where names are hidden, others read it in their place: it must tell nothing of the person, nor of when they came, and
 * nobody may choose it.
 */
function freeAlias({ members }: StoredCommunity) {
  const taken = new Set(members.map(({ alias }) => alias));
  const least = members.length > 5000 ? 10_000 : 1000;
  const draw = () => `Member ${randomInt(least, least * 10)}`;
  let alias = draw();
  while (taken.has(alias)) alias = draw();
  return alias;
}

/** A request changes nothing of how somebody had gone. */
const howGone = (earlier?: Membership) =>
  earlier?.status === 'pending' ? earlier.cameBack : earlier?.status;

/** Makes a person a member, in all they have paid for and the open groups on show, or one who waits to be one. */
export function admit(world: World, community: StoredCommunity, me: Person, status: 'active' | 'pending') {
  const earlier = community.members.find(({ personId }) => personId === me.id);
  community.members = community.members.filter(({ personId }) => personId !== me.id);
  const member: Membership = {
    // Squads know a player by it.
    id: earlier?.id ?? nextId(),
    personId: me.id,
    alias: earlier?.alias ?? freeAlias(community),
    status,
    joinedAt: new Date().toISOString(),
    // Leaving and coming back does not end a mute.
    silencedUntil: earlier?.silencedUntil ?? null,
    timesIn: earlier?.timesIn,
    cameBack: howGone(earlier),
    // Whom the team has put out, and not let back in, begins anew.
    placesKept: howGone(earlier) === 'left' ? earlier?.placesKept : undefined,
  };
  community.members.push(member);
  if (status === 'pending') return;
  if (earlier?.letBack)
    goOnWithPlans(world, (plan) => plan.buyerId === me.id && plan.communityId === community.id);
  // Whoever bought or was given a way in has no need of an answer any more.
  for (const request of community.groups.flatMap(requestsOf))
    if (request.personId === me.id && request.status === 'pending') request.status = 'approved';
  enterOpenGroups(community, me.id);
  takeUpPlaces(community, member);
  openWhatWasPaid(world, community, me);
  if (community.welcomeMessage)
    notify(world, me.id, {
      type: 'community.welcome',
      title: asWritten(community.name),
      body: asWritten(community.welcomeMessage),
      communityId: community.id,
      link: `/community/${community.id}`,
    });
  comeThroughLinks(world, community, me);
  comeBackToPaid(world, community, me.id);
}

/** A request always names a group: that of a newcomer the first one that is open to all. */
function askTeam(world: World, community: StoredCommunity, me: Person) {
  const standing = community.groups.filter(({ archivedAt }) => !archivedAt);
  const group = standing.find(({ joinMode }) => joinMode === 'open') ?? standing[0] ?? community.groups[0];
  if (!group) return refuse(409, 'community.no_groups', 'Nobody can join here yet');
  admit(world, community, me, 'pending');
  const request = keep<StoredRequest>(requestsOf(group), {
    id: nextId(),
    personId: me.id,
    answer: null,
    createdAt: new Date().toISOString(),
    status: 'pending',
    callRequestedAt: null,
  });
  tellOfRequest(world, community, group, me, request, true);
}

/** Whoever left and comes back within the time that they have paid for does not pay for it twice. */
const hasPaidEntry = (world: World, community: StoredCommunity, me: Person) =>
  subscriptionsOf(world).some(
    (plan) =>
      plan.buyerId === me.id &&
      plan.productId === entryProductOf(community) &&
      opensNow(plan) &&
      !plan.isClosed,
  );

/** Lets a person into a community, or says what has to happen first. */
export function joinCommunity(
  world: World,
  community: StoredCommunity,
  me: Person,
  { acceptRules, sourceChannel }: Partial<JoinWish> = {},
): JoinOutcome {
  const communityId = community.id;
  if (community.creatorId === me.id || membershipOf(community, me.id))
    return { outcome: 'already_member', communityId };
  if (acceptRules !== true) refuse(400, 'community.rules_not_accepted', 'Accept the rules first');
  if (community.communityStatus === 'suspended')
    refuse(403, 'community.suspended', 'This community is suspended');

  const earlier = community.members.find(({ personId }) => personId === me.id);
  if (earlier?.status === 'banned') refuse(403, 'membership.banned', 'You cannot join this community');
  if (sourceChannel) joinSourcesOf(community).set(me.id, sourceChannel);
  const hasPaid = hasPaidEntry(world, community, me) || hasPaidElsewhere(community, me);
  if (community.entry === 'payment' && !hasPaid)
    return { outcome: 'payment_required', communityId, productId: entryProductOf(community) };

  const isExpected =
    earlier?.letBack ||
    (howGone(earlier) !== 'removed' &&
      (cameWithMove(community, me) ||
        hasPaidOutside(community, me) ||
        community.groups.some((group) => hasPaidFor(world, community, group, me.id)) ||
        batchesOf(community).some((batch) => !hasEnded(batch) && leftPaid(batch, me.id).length > 0)));
  if (community.entry === 'approval' && !isExpected) {
    if (earlier?.status !== 'pending') askTeam(world, community, me);
    return { outcome: 'pending_approval', communityId };
  }
  admit(world, community, me, 'active');
  // A link that goes round has one row, with its newest members: the members' page has them all.
  notify(world, community.creatorId, {
    type: 'community.joined',
    title: withNew(community.name, me),
    body: 'New member',
    by: me.displayName,
    about: `joined ${communityId}`,
    communityId,
    link: `/community/${communityId}/members`,
  });
  return { outcome: 'joined', communityId };
}

on('POST /v1/communities/{communityId}/join', ({ world, me, path, body }) =>
  joinCommunity(world, communityBy(world, path.communityId), me, body),
);

on('POST /v1/join/{code}', ({ world, me, path, body }) => {
  const invite = inviteBy(world, path.code, me);
  const { communityId, withoutProduct } = invite;
  noteWish(world, invite, me);
  const { productId, ...outcome } = joinCommunity(world, communityBy(world, communityId), me, body);
  if (outcome.outcome === 'pending_approval' || outcome.outcome === 'payment_required')
    (invite.waiting ??= new Set()).add(me.id);
  spendInvite(world, invite, me, outcome.outcome === 'joined');
  const group = groupLedTo(world, invite, me);
  return {
    ...outcome,
    ...(productId && !withoutProduct && { productId }),
    ...(group && { groupId: group.id }),
  };
});

/** Everybody who may let people in hears of it, and their lists follow. Thousands may ask after a video that goes round. */
function tellOfRequest(
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  me: Person,
  request: StoredRequest,
  isNew = false,
) {
  const ofGroup = group.mastermind
    ? `mastermind/applications?groupId=${group.id}`
    : `groups/${group.id}/settings`;
  const list = isNew ? 'join-requests' : ofGroup;
  for (const who of whoMay(community, 'members.manage', group.id))
    if (who !== me.id)
      notify(world, who, {
        type: 'group.request',
        title: isNew ? withNew(community.name, me) : asksFor(group.name, me),
        body: 'Wants to join',
        by: me.displayName,
        about: `asks ${group.id}`,
        until: whileWaiting(() => requestsOf(group).includes(request) && request.status === 'pending'),
        communityId: community.id,
        link: `/community/${community.id}/${who === community.creatorId ? list : 'join-requests'}`,
      });
}

on('POST /v1/communities/{communityId}/groups/{groupId}/join', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const group = groupBy(community, path.groupId);
  const groupId = group.id;
  const mine = group.members.find(({ personId }) => personId === me.id);
  if (mine) return { outcome: mine.status === 'active' ? 'active' : 'pending_approval', groupId };
  if (group.archivedAt) refuse(409, 'group.archived', 'This group is archived');
  // Whose request was declined may have bought the way in since. Whoever was taken out has to wait all the same.
  if (isPaidFor(world, community, group, me.id) && !isKeptOut(group, me.id)) {
    addToGroup(group, me.id);
    return { outcome: 'active', groupId };
  }
  mustHaveWaited(group, me.id);
  mustHaveRoom(group);

  if (group.joinMode === 'payment')
    return { outcome: 'payment_required', groupId, productId: group.productId ?? undefined };
  if (group.joinMode === 'invite' || group.joinMode === 'synced')
    refuse(403, 'group.invite_only', 'The creator adds people to this group');
  if (group.joinMode === 'approval') {
    const { applyBy } = group.settings;
    if (applyBy && indiaDate() > applyBy)
      refuse(409, 'group.applications_closed', 'Applications have closed');
    const answer = body?.answer?.trim() || null;
    if (group.joinQuestion && !answer) refuse(400, 'group.answer_required', 'Answer the question first');
    const request = keep<StoredRequest>(requestsOf(group), {
      id: nextId(),
      personId: me.id,
      question: group.joinQuestion,
      answer,
      createdAt: new Date().toISOString(),
      status: 'pending',
      callRequestedAt: null,
    });
    addToGroup(group, me.id, 'pending');
    tellOfRequest(world, community, group, me, request);
    return { outcome: 'pending_approval', groupId };
  }
  addToGroup(group, me.id, 'active', { letInFree: true });
  return { outcome: 'active', groupId };
});
