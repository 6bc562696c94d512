/*
 * Settles requests to join: the team can ask for a call, approve, reject, or take a rejection
 * back. Two kinds of people ask, and isNewcomer separates them: those outside the community are
 * let into the community, and those inside it into one group. Each path changes the request's
 * status and the membership together and then notifies the person. letInWaiting approves waiting
 * members by the same steps, without anybody deciding.
 */
import { admit } from '../communities/join';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { addToGroup, isIn, managedGroup, mayManage, mustBeOthers, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { canTakeBack, isFull, mustHaveRoom, requestsOf, requestView } from './joinRequests';

/** Who is not in the community yet asks to be let into all of it. */
const isNewcomer = ({ members }: StoredCommunity, who: string) =>
  !members.some((member) => member.personId === who && isIn(member));

/**
 * An unknown id gets the same 409 as a decided one. Callers therefore go on only with a request
 * that is still pending.
 */
const waitingRequest = (group: StoredGroup, requestId: string) =>
  requestsOf(group).find(({ id, status }) => id === requestId && status === 'pending') ??
  refuse(409, 'request.decided', 'This request was decided already');

on('POST /v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/call', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = managedGroup(community, me, path.groupId);
  const request = waitingRequest(group, path.requestId);
  // The first call sets the time and sends the notification. Asking again returns that same time
  // and doesn't disturb the person twice.
  if (!request.callRequestedAt) {
    request.callRequestedAt = new Date().toISOString();
    notify(world, request.personId, {
      type: 'group.call_requested',
      title: asWritten(community.name, group.name),
      body: 'The creator would like a short call',
      communityId: community.id,
      // A group's page opens to members alone.
      link: isNewcomer(community, request.personId)
        ? `/community/${community.id}/dm`
        : `/community/${community.id}/groups/${group.id}/application`,
    });
  }
  return { callRequestedAt: request.callRequestedAt };
});

function settleNewcomer(world: World, community: StoredCommunity, who: string, approve: boolean) {
  const asking = community.members.find(({ personId }) => personId === who);
  // Set before admit runs, so that it is already on the record of somebody who has one.
  if (approve && asking) asking.letBack = true;
  if (approve) admit(world, community, personBy(world, who), 'active');
  else if (asking?.cameBack) asking.status = asking.cameBack;
  else community.members = community.members.filter(({ personId }) => personId !== who);
  notify(world, who, {
    type: approve ? 'group.approved' : 'group.rejected',
    title: asWritten(community.name),
    body: approve ? 'You are in this community now. Say hello!' : 'The creator did not let you in this time',
    communityId: community.id,
    link: `/community/${community.id}`,
  });
}

function settleMember(
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  who: string,
  approve: boolean,
) {
  // The waiting record goes in both cases. After a yes addToGroup makes an active one, so the
  // person isn't in the list twice; after a no nothing is left.
  group.members = group.members.filter(({ personId }) => personId !== who);
  if (approve) addToGroup(group, who, 'active', { letInFree: true });
  notify(world, who, {
    type: approve ? 'group.approved' : 'group.rejected',
    title: asWritten(community.name, group.name),
    body: approve ? 'You are in. Say hello!' : 'The creator did not let you in this time',
    communityId: community.id,
    link: `/community/${community.id}/groups/${group.id}${approve ? '' : '/application'}`,
  });
}

/** Into a group that is open to all, members who asked before that come first, while there is room. */
export function letInWaiting(world: World, community: StoredCommunity, group: StoredGroup) {
  for (const request of requestsOf(group)) {
    const { personId, status } = request;
    // Room is checked anew for each request, as every yes takes a place: with 2 places and 3
    // members waiting, two get in and the third stays pending. Newcomers are passed over, because
    // they need a decision about the whole community.
    if (status !== 'pending' || isNewcomer(community, personId) || isFull(group)) continue;
    Object.assign(request, { status: 'approved', decidedAt: new Date().toISOString() });
    settleMember(world, community, group, personId, true);
  }
}

on(
  'POST /v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/decide',
  ({ world, me, path, body }) => {
    const community = mayManage(world, me, path.communityId, 'members.manage');
    const group = managedGroup(community, me, path.groupId);
    const request = waitingRequest(group, path.requestId);
    mustBeOthers(community, me, request.personId);
    // Read before anything is settled: admitting somebody makes them a member, and the answer
    // would then change.
    const isNew = isNewcomer(community, request.personId);
    // Only a yes to a member takes a place in this group, so a no, or a newcomer, is not stopped
    // by a full one. It runs before the status changes, so a refusal leaves the request pending.
    if (body.approve && !isNew) mustHaveRoom(group);
    request.decidedAt = new Date().toISOString();
    request.status = body.approve ? 'approved' : 'rejected';
    if (isNew) settleNewcomer(world, community, request.personId, body.approve);
    else settleMember(world, community, group, request.personId, body.approve);
    return requestView(world, community, group, request);
  },
);

on(
  'DELETE /v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/decide',
  ({ world, me, path }) => {
    const community = mayManage(world, me, path.communityId, 'members.manage');
    const group = managedGroup(community, me, path.groupId);
    const request = requestsOf(group).find(({ id }) => id === path.requestId);
    // Takes a decision back only where canTakeBack allows it; a request that can't be found gets
    // the same answer.
    if (!request || !canTakeBack(community, group, request))
      return refuse(409, 'request.decided', 'This request was decided already');
    const who = request.personId;
    mustBeOthers(community, me, who);
    // The request waits again, without a time of decision, and can be decided once more by the
    // handler above.
    Object.assign(request, { status: 'pending', decidedAt: undefined });
    const isNew = isNewcomer(community, who);
    // The rejection removed their waiting record or set it back, so it is made anew where they had
    // asked: in the community for a newcomer, in the group for a member.
    if (isNew) admit(world, community, personBy(world, who), 'pending');
    else addToGroup(group, who, 'pending');
    // They have just read the no.
    notify(world, who, {
      type: 'group.reopened',
      title: isNew ? asWritten(community.name) : asWritten(community.name, group.name),
      body: {
        en: 'That “no” was a mistake. Your request is still being looked at',
        hi: 'ग़लती से मना हो गया था। आपकी रिक्वेस्ट अभी देखी जा रही है',
      },
      communityId: community.id,
      link: `/community/${community.id}${isNew ? '' : `/groups/${group.id}/application`}`,
    });
    return requestView(world, community, group, request);
  },
);
