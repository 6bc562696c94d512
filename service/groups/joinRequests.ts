import type { GroupJoinMode, MyGroupRequest } from '@/contract/group';
import type { JoinRequest } from '@/contract/members';
import type { AnswerOf } from '../frame/AnswerOf';
import { strikesOf } from '../desk/decisions';
import { demoId, nextId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { hasCome } from '../frame/indiaDays';
import { formFor, latestAnswer } from '../intake/storedForms';
import {
  addToGroup,
  covers,
  groupBy,
  managedGroup,
  groupMember,
  isIn,
  mayManage,
  mySide,
  personBy,
} from '../world/access';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { Membership, StoredCommunity } from '../world/StoredCommunity';
import type { GroupMember, StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';

export interface StoredRequest {
  id: string;
  personId: string;
  /** As it stood when they answered; older requests go by their group. */
  question?: string | null;
  answer: string | null;
  createdAt: string;
  status: 'pending' | 'approved' | 'rejected';
  callRequestedAt: string | null;
  /** Missing while it waits, and for one that ended because its person left the community. */
  decidedAt?: string;
}

const WAIT_MS = 7 * 86_400_000;
const AGENCIES = demoId('group promptly agencies');

const ANSWERS: Record<string, string> = {
  [personId('dev')]: 'My knees, on stairs. Since the third week of running.',
  [personId('shabnam')]: 'मेरी भतीजी सातवीं में है।',
  [personId('divya')]: 'Matching supplier invoices to purchase orders. It eats every Monday.',
  [personId('arjun')]: 'Salaried, and this is my first return.',
};

const demoRequest = (group: StoredGroup, who: string, rest?: Partial<StoredRequest>): StoredRequest => ({
  id: demoId(`request ${group.id} ${who}`),
  personId: who,
  answer: ANSWERS[who] ?? null,
  createdAt: moment('1d 18:10'),
  status: 'pending',
  callRequestedAt: null,
  ...rest,
});

const demoDeclined = (group: StoredGroup) =>
  demoRequest(group, personId('sunita'), {
    answer: 'No agency yet, but I am thinking about one.',
    createdAt: moment('3d 09:30'),
    status: 'rejected',
    decidedAt: moment('2d 11:00'),
  });

/** Who asked to join a group, oldest first. */
export const requestsOf = keptFor((group: StoredGroup): StoredRequest[] => [
  ...(group.id === AGENCIES ? [demoDeclined(group)] : []),
  ...group.members
    .filter(({ status }) => status === 'pending')
    .map((member) => demoRequest(group, member.personId)),
]);

interface Removal {
  id: string;
  personId: string;
  at: string;
  /** Their place in the group, as it stood. */
  was?: GroupMember;
}

export const removalsOf = keptFor((group: StoredGroup): Removal[] =>
  group.id === AGENCIES ? [{ id: nextId(), personId: personId('meera'), at: moment('1d 10:00') }] : [],
);

/** The team took this person out of the group: they have to wait before they come again, unless it lets them back in. */
export const noteRemoval = (group: StoredGroup, who: string, was?: GroupMember) =>
  void removalsOf(group).push({ id: nextId(), personId: who, at: new Date().toISOString(), was });

/** The team has let them back in, or they came back and then left by themselves. */
export function forgetRemovals(group: StoredGroup, who: string) {
  const removals = removalsOf(group);
  removals.splice(0, removals.length, ...removals.filter((each) => each.personId !== who));
}

export const questionOf = (group: StoredGroup, { question = group.joinQuestion }: StoredRequest) => question;

/** When somebody may come again who was taken out, or told no, at this moment. */
export const afterWait = (from: string) => new Date(Date.parse(from) + WAIT_MS).toISOString();

function myRequest(group: StoredGroup, who: string): MyGroupRequest | null {
  const isInside = groupMember(group, who) !== undefined;
  const request = requestsOf(group).findLast((each) => each.personId === who);
  const removal = removalsOf(group).findLast((each) => each.personId === who);
  if (removal && !isInside && (!request || request.createdAt <= removal.at)) {
    const { id, at } = removal;
    const unasked = { question: group.joinQuestion, answer: null, callRequestedAt: null };
    return { ...unasked, id, status: 'removed', createdAt: at, decidedAt: at, canAskAgainAt: afterWait(at) };
  }
  if (!request) return null;
  const { id, status, createdAt, answer, callRequestedAt, decidedAt = null } = request;
  const isOver = status === 'approved' ? !isInside : status === 'rejected' && (isInside || !decidedAt);
  if (isOver) return null;
  const canAskAgainAt = status === 'rejected' && decidedAt ? afterWait(decidedAt) : null;
  const question = questionOf(group, request);
  return { id, status, createdAt, question, answer, callRequestedAt, decidedAt, canAskAgainAt };
}

/** Refuses who was told no, or was removed, within the last week. */
export function mustHaveWaited(group: StoredGroup, who: string) {
  const canRejoinAt = myRequest(group, who)?.canAskAgainAt;
  if (canRejoinAt && Date.parse(canRejoinAt) > Date.now())
    refuse(409, 'group.rejoin_cooldown', 'You cannot ask to join again yet', { canRejoinAt });
}

/** People who only wait for an answer take no place. `held` are places that others are paying for. */
export function mustHaveRoom(group: StoredGroup, held = 0) {
  if (isFull(group)) refuse(409, 'group.full', 'This group is full');
  if (isFull(group, held))
    refuse(409, 'group.full', 'Somebody is paying for the last place. Try again tomorrow.');
}

export const isFull = ({ memberCap, members }: StoredGroup, held = 0) =>
  !!memberCap && members.filter(({ status }) => status === 'active').length + held >= memberCap;

/** Whoever has paid for a group, or was invited into it, waits for no answer of the team any more. */
export function letIn(group: StoredGroup, who: string) {
  addToGroup(group, who);
  for (const request of requestsOf(group))
    if (request.personId === who && request.status === 'pending') request.status = 'approved';
}

/** The team lately took this person out of the group: nothing brings them back by itself. */
export const isKeptOut = (group: StoredGroup, who: string) =>
  removalsOf(group).some(({ personId: removed, at }) => removed === who && !hasCome(afterWait(at)));

const FREE_DOORS: GroupJoinMode[] = ['open', 'link', 'approval'];

/**
 * A newcomer is in the open groups on show that have room, but for one that they were lately taken out of. Where no free
 * group is on show, they are in all open ones: they would find nothing there, or only what costs more.
 */
export function enterOpenGroups({ groups }: StoredCommunity, who: string) {
  const free = groups.filter(({ joinMode, archivedAt }) => FREE_DOORS.includes(joinMode) && !archivedAt);
  const shown = free.filter(({ access }) => access.listedOnProfile);
  for (const group of shown.length > 0 ? shown : free)
    if (group.joinMode === 'open' && !isFull(group) && !isKeptOut(group, who))
      addToGroup(group, who, 'active', { letInFree: true });
}

/** As they were in them: with what they had not read, and muted where they wanted no alerts. */
export function takeUpPlaces({ groups }: StoredCommunity, { placesKept = [] }: Membership) {
  for (const { groupId, ...member } of placesKept) {
    const who = member.personId;
    const group = groups.find(({ id }) => id === groupId);
    if (!group || isKeptOut(group, who) || (isFull(group) && !groupMember(group, who))) continue;
    group.members = [...group.members.filter((each) => each.personId !== who), member];
  }
}

/** A no, while its person is where they were: neither gone, nor in by another way, nor asking again. */
export const canTakeBack = ({ members }: StoredCommunity, group: StoredGroup, request: StoredRequest) => {
  const { personId: who, status, decidedAt } = request;
  return (
    status === 'rejected' &&
    decidedAt !== undefined &&
    requestsOf(group).findLast((each) => each.personId === who) === request &&
    !group.members.some((member) => member.personId === who) &&
    !members.some((member) => member.personId === who && !isIn(member))
  );
};

export function requestView(
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  request: StoredRequest,
): AnswerOf<StoredRequest, JoinRequest> {
  const { personId: who, decidedAt: _decidedAt, ...shown } = request;
  const membership = community.members.find((member) => member.personId === who);
  const { displayName } = personBy(world, who);
  const form = formFor(community, { ownerType: 'group', ownerId: group.id });
  return {
    ...shown,
    groupId: group.id,
    groupName: group.name,
    displayName,
    alias: membership?.alias ?? displayName,
    memberSince: membership && isIn(membership) ? membership.joinedAt : null,
    strikes: strikesOf(community, who),
    question: questionOf(group, request),
    canTakeBack: canTakeBack(community, group, request),
    formAnswerId: form && latestAnswer(form, who)?.id,
    // Whoever has paid is in already.
    payment: null,
  };
}

/** Nobody decides about their own: see `mustBeOthers`. */
const othersRequests = (group: StoredGroup, me: Person) =>
  requestsOf(group).filter((request) => request.personId !== me.id);

export const pendingRequests = (world: World, community: StoredCommunity, me: Person) =>
  community.groups
    .filter(({ id }) => covers(community, me.id, id))
    .flatMap((group) =>
      othersRequests(group, me)
        .filter(({ status }) => status === 'pending')
        .map((request) => requestView(world, community, group, request)),
    );

on('GET /v1/communities/{communityId}/groups/{groupId}/requests', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = managedGroup(community, me, path.groupId);
  return {
    requests: othersRequests(group, me).map((request) => requestView(world, community, group, request)),
  };
});

on('GET /v1/communities/{communityId}/groups/{groupId}/my-request', ({ world, me, path }) => ({
  request: myRequest(groupBy(mySide(world, me, path.communityId), path.groupId), me.id),
}));

on('GET /v1/communities/{communityId}/access-requests', ({ world, me, path }) =>
  pendingRequests(world, mayManage(world, me, path.communityId, 'members.manage'), me),
);
