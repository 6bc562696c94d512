import type { WorkCan, WorkLane, WorkRequest, WorkRequestStatus } from '@/contract/workRequests';
import { checkOneOf } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { personIn } from '../learning/personIn';
import { communityBy, may, mayManage } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { requestsOf, type StoredRequest } from './storedWork';

const LANES: WorkLane[] = ['new', 'quoted', 'in_progress', 'delivered', 'done'];

const LANE_OF = {
  requested: 'new',
  changes_requested: 'new',
  quoted: 'quoted',
  paid: 'in_progress',
  in_progress: 'in_progress',
  proof_sent: 'in_progress',
  delivered: 'delivered',
  disputed: 'delivered',
  accepted: 'done',
  resolved: 'done',
  cancelled: 'done',
  declined: 'done',
} satisfies Record<WorkRequestStatus, WorkLane>;

const memberCan = ({ status, balanceDuePaise, rating }: StoredRequest): WorkCan => ({
  approve: status === 'quoted',
  payBalance: balanceDuePaise > 0 && (status === 'proof_sent' || status === 'delivered'),
  accept: status === 'delivered',
  rate: status === 'accepted' && rating === null,
});

const creatorCan = ({ status, delivery, balanceDuePaise }: StoredRequest): WorkCan => ({
  quote: LANE_OF[status] === 'new' || status === 'quoted',
  start: status === 'paid',
  deliver: delivery === 'file' && status === 'in_progress',
  sendProof: delivery === 'parcel' && status === 'in_progress',
  ship: status === 'proof_sent' && balanceDuePaise === 0,
});

export function requestView(
  world: World,
  community: StoredCommunity,
  request: StoredRequest,
  viewer: WorkRequest['viewer'],
): WorkRequest {
  const { requesterId, ...own } = request;
  const creator = personIn(world, community, community.creatorId);
  const requester = personIn(world, community, requesterId);
  const steps = [own.createdAt, own.quotes[0], own.paidAt, own.startedAt, own.deliveredAt, own.acceptedAt];
  return {
    ...own,
    viewer,
    can: viewer === 'member' ? memberCan(request) : creatorCan(request),
    step: steps.findLastIndex(Boolean),
    communityName: community.name,
    creator: { displayName: creator.name, avatarKey: creator.avatarKey },
    requester: { ...requester, name: requester.name ?? requester.alias },
    quote: own.quotes.at(-1) ?? null,
    creatorNotes: viewer === 'creator' ? own.creatorNotes : null,
  };
}

const rowOf = ({ id, status, delivery, neededBy, quote }: WorkRequest) => ({
  id,
  status,
  delivery,
  neededBy,
  pricePaise: quote?.pricePaise ?? null,
});

on('GET /v1/communities/{communityId}/work-requests', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  const lane = checkOneOf(query, 'lane', LANES);
  const shown = requestsOf(community)
    .filter(({ status }) => LANE_OF[status] === lane)
    .toReversed()
    .slice(0, Number(query.limit) || 50);
  return {
    requests: shown.map((stored) => {
      const request = requestView(world, community, stored, 'creator');
      const { budgetMinPaise, budgetMaxPaise, requester } = request;
      return { ...rowOf(request), budgetMinPaise, budgetMaxPaise, requesterName: requester.name };
    }),
  };
});

on('GET /v1/communities/{communityId}/work-requests/{requestId}', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  const request = requestsOf(community).find(({ id }) => id === path.requestId);
  const isMine = request?.requesterId === me.id;
  if (!request || !(isMine || may(community, me.id, 'orders.manage')))
    return refuse(404, 'item.not_found', 'This is no longer there');
  return requestView(world, community, request, isMine ? 'member' : 'creator');
});

on('GET /v1/me/work-requests', ({ world, me }) => ({
  requests: world.communities.flatMap((community) =>
    requestsOf(community)
      .filter(({ requesterId }) => requesterId === me.id)
      .toReversed()
      .map((stored) => {
        const request = requestView(world, community, stored, 'member');
        const { styleName, requestTitle, brief, communityName, creator, can } = request;
        return {
          ...rowOf(request),
          styleName: request.style?.name ?? styleName,
          requestTitle,
          brief,
          communityId: community.id,
          communityName,
          creatorName: creator.displayName ?? communityName,
          yourTurn: Boolean(can.approve || can.payBalance || can.accept),
        };
      }),
  ),
}));
