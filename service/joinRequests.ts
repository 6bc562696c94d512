import type { JoinRequest } from '@/contract/members';
import { demoId } from './frame/ids';
import { keptFor } from './frame/keptFor';
import { on } from './frame/on';
import { refuse } from './frame/Refusal';
import { notify } from './notifications';
import { addToGroup, groupBy, mayManage, personBy } from './world/access';
import { moment } from './world/clock';
import { personId } from './world/people';
import type { StoredCommunity } from './world/StoredCommunity';
import type { StoredGroup } from './world/StoredGroup';
import type { World } from './world/World';

export interface StoredRequest {
  id: string;
  personId: string;
  answer: string | null;
  createdAt: string;
  status: 'pending' | 'approved' | 'rejected';
  callRequestedAt: string | null;
}

const ANSWERS: Record<string, string> = {
  [personId('dev')]: 'My knees, on stairs. Since the third week of running.',
  [personId('shabnam')]: 'मेरी भतीजी सातवीं में है।',
  [personId('arjun')]: 'Salaried, and this is my first return.',
};

/** Who asked to join a group. */
export const requestsOf = keptFor((group: StoredGroup): StoredRequest[] =>
  group.members
    .filter(({ status }) => status === 'pending')
    .map((member) => ({
      id: demoId(`request ${group.id} ${member.personId}`),
      personId: member.personId,
      answer: ANSWERS[member.personId] ?? null,
      createdAt: moment('1d 18:10'),
      status: 'pending',
      callRequestedAt: null,
    })),
);

export function requestView(
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  { personId: who, ...request }: StoredRequest,
): JoinRequest {
  const membership = community.members.find((member) => member.personId === who);
  const { displayName } = personBy(world, who);
  return {
    ...request,
    groupId: group.id,
    groupName: group.name,
    displayName,
    alias: membership?.alias ?? displayName,
    memberSince: membership?.joinedAt ?? null,
    question: group.joinQuestion,
    payment: null,
  };
}

export const pendingRequests = (world: World, community: StoredCommunity) =>
  community.groups.flatMap((group) =>
    requestsOf(group)
      .filter(({ status }) => status === 'pending')
      .map((request) => requestView(world, community, group, request)),
  );

on('GET /v1/communities/{communityId}/groups/{groupId}/requests', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'members.manage');
  const group = groupBy(community, path.groupId);
  return { requests: requestsOf(group).map((request) => requestView(world, community, group, request)) };
});

on(
  'POST /v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/decide',
  ({ world, me, path, body }) => {
    const community = mayManage(world, me, path.communityId, 'members.manage');
    const group = groupBy(community, path.groupId);
    const request = requestsOf(group).find(({ id }) => id === path.requestId);
    if (request?.status !== 'pending')
      return refuse(409, 'request.decided', 'This request was decided already');
    request.status = body.approve ? 'approved' : 'rejected';
    group.members = group.members.filter(({ personId: who }) => who !== request.personId);
    if (body.approve) addToGroup(group, request.personId);
    notify(world, request.personId, {
      type: body.approve ? 'group.approved' : 'group.rejected',
      title: `${community.name} · ${group.name}`,
      body: body.approve ? 'You are in. Say hello!' : 'The creator did not let you in this time',
      communityId: community.id,
      link: `/community/${community.id}/groups/${group.id}`,
    });
    return requestView(world, community, group, request);
  },
);

on('GET /v1/communities/{communityId}/access-requests', ({ world, me, path }) =>
  pendingRequests(world, mayManage(world, me, path.communityId, 'members.manage')),
);
