import { indiaDate } from '@/contract/agreed/indiaDates';
import { stageOf } from '@/contract/agreed/work';
import type { WorkCan, WorkFile, WorkLane, WorkRequest, WorkRequestStatus } from '@/contract/workRequests';
import type { AnswerOf } from '../frame/AnswerOf';
import { checkOneOf } from '../frame/checkField';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { hasProof, isDone, ticketsOf } from '../help/storedTickets';
import { daysSince } from '../frame/indiaDays';
import { personIn } from '../world/personIn';
import { communityBy, may, mayManage, membershipOf, personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { requestsOf } from './storedRequests';
import type { StoredRequest } from './storedWork';
import { titleOf } from './workItem';
import { acceptsAt, openUntil, readyOn, standingQuote } from './workRecords';
import { endedBeforeWork, isSettled, moneyOf, paysRest, workOrdersOf } from './workSales';

/*
 * Made-to-order work:
 *
 * 1. What was chosen stands below the brief, and whoever orders again begins with that.
 * 2. The day that was agreed and paid last is the day of the work.
 * 3. What is paid too late to be ready by its day is promised for a later one. Where a price was asked for a certain
 *    day, it has to be paid before that day. Its member hears until when, and once more on the last day.
 * 4. Whoever makes it hears the day before it was promised, also when it is finished and waits for the post.
 * 5. Whoever has it hears until when to say that it is not right, or what is still to pay before the files open.
 * 6. A problem that is reported before the work is accepted holds the money, not the work, which goes on beside it. Paying
 *    the rest then opens the files, and accepts nothing.
 * 7. New work alone doesn't end a problem: it ends once all money is back, or nobody disagrees with the answer for a
 *    week, or its member accepts the work.
 * 8. Finished work that nobody answers counts as accepted. What was paid first is its maker's, and a piece waits for the
 *    rest.
 * 9. A request that ends before the work begins, whichever way, leaves its maker no files and no address: one may have been
 *    the wrong photo. Its member still has them there, to ask again with.
 * 10. While its maker is away or has no place left, nobody asks for work or pays a fixed price. Whoever waits reads when the
 *     maker is back.
 * 11. Whoever of the team begins the work is its maker, and the others read so: nobody makes it twice.
 * 12. Its member can delete the files that they sent until it is paid, and again once it is over and no money is asked back.
 */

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

type Money = ReturnType<typeof moneyOf>;

/** Nobody has promised a day for changes that are asked for once it has come. */
function lateDaysOf(request: StoredRequest) {
  const { deliverBy = '' } = standingQuote(request) ?? {};
  const changedAt = request.events.findLast(({ kind }) => kind === 'revision')?.createdAt;
  const isPromised = deliverBy && (!changedAt || indiaDate(Date.parse(changedAt)) < deliverBy);
  return isPromised ? Math.max(0, daysSince(deliverBy)) : 0;
}

export const filesOfMember = ({ events }: StoredRequest) =>
  events
    .filter(({ authorKind }) => authorKind === 'member')
    .flatMap(({ files }) => files.map(({ id }) => id));

const memberCan = (
  world: World,
  community: StoredCommunity,
  request: StoredRequest,
  { balanceDuePaise }: Money,
): WorkCan => ({
  approve: request.status === 'quoted',
  payBalance: balanceDuePaise > 0 && paysRest(request),
  accept: stageOf(request) === 'delivered' && balanceDuePaise === 0,
  rate: stageOf(request) === 'accepted' && request.rating === null,
  deleteFiles:
    filesOfMember(request).length > 0 &&
    (!request.paidAt ||
      (isSettled(request) &&
        !hasProof(world, {
          buyerId: request.requesterId,
          communityId: community.id,
          orderIds: workOrdersOf(world, request).map(({ id }) => id),
        }))),
});

export function creatorCan(
  request: StoredRequest,
  { balanceDuePaise }: Money,
  problemWaits: boolean,
): WorkCan {
  const { status, delivery, payFirst, latestDelivery, shipment } = request;
  const stage = stageOf(request);
  // What arrived with a problem can be made good by new work.
  const isMaking = stage === 'in_progress' || (status === 'disputed' && stage === 'delivered');
  return {
    quote: !payFirst && (LANE_OF[status] === 'new' || status === 'quoted'),
    start: stage === 'paid',
    // Files often open only with their acceptance: what is wrong with them shows after it.
    deliver: delivery === 'file' && (isMaking || (stage === 'accepted' && problemWaits)),
    // They may be somebody else's, as may the number of a parcel.
    takeBack: shipment
      ? status === 'delivered'
      : latestDelivery !== null && (isMaking || stage === 'delivered'),
    sendProof: delivery === 'parcel' && isMaking,
    ship: stage === 'proof_sent' && balanceDuePaise === 0,
  };
}

const MAKING: WorkRequestStatus[] = ['paid', 'in_progress', 'proof_sent'];

/** The member has all files once they are accepted and paid in full, or once the rest was paid for them. */
export function isOpenToMember(world: World, request: StoredRequest) {
  const { balanceDuePaise, refundedPaise, paidPaise } = moneyOf(world, request);
  const hasPaidRest = request.events.some(({ kind }) => kind === 'balance_paid');
  if (request.status === 'accepted' || (hasPaidRest && !isSettled(request))) return balanceDuePaise === 0;
  return (
    request.status === 'resolved' &&
    refundedPaise < paidPaise &&
    paidPaise >= (standingQuote(request)?.pricePaise ?? 0)
  );
}

export function requestView(
  world: World,
  community: StoredCommunity,
  request: StoredRequest,
  viewer: WorkRequest['viewer'],
): AnswerOf<StoredRequest, WorkRequest> {
  const { requesterId, previewFileIds, makerId, ...own } = request;
  const creator = personIn(world, community, community.creatorId);
  const requester = personIn(world, community, requesterId);
  const money = moneyOf(world, request);
  const quote = standingQuote(request);
  // Changes were asked for: the work is back with its creator.
  const isMaking = MAKING.includes(stageOf(request));
  // It is finished, and waits for its member to pay the rest.
  const isReady = stageOf(request) === 'proof_sent' && money.balanceDuePaise > 0;
  // A later day that was agreed and paid takes the place of the one that was asked for.
  const agreedOn = quote?.state === 'approved' && !own.payFirst ? quote.deliverBy : '';
  const quotes = own.quotes.map((each) =>
    own.status === 'quoted' && each.state === 'open'
      ? { ...each, deliverBy: readyOn(community, request, each), openUntil: openUntil(request, each) }
      : each,
  );
  const handedOver = isMaking ? [] : [own.deliveredAt, isSettled(request) && own.acceptedAt];
  const steps = [own.createdAt, own.quotes[0], own.paidAt, own.startedAt, ...handedOver];
  const ticket = ticketsOf(world).find(({ id }) => id === own.disputeTicketId);
  const isAnswered = ticket !== undefined && isDone(ticket);
  const isDisputed = own.status === 'disputed';
  const problemWaits = (isDisputed || own.status === 'accepted') && ticket !== undefined && !isAnswered;
  const keepsNothing = viewer === 'creator' && endedBeforeWork(request);
  const isShut = viewer === 'member' && !isOpenToMember(world, request);
  const filesOf = (files: WorkFile[]) =>
    files.map((file) => ({ ...file, locked: isShut && !previewFileIds.includes(file.id) }));
  return {
    ...own,
    ...money,
    viewer,
    can:
      viewer === 'member'
        ? memberCan(world, community, request, money)
        : creatorCan(request, money, problemWaits),
    step: steps.findLastIndex(Boolean),
    communityName: community.name,
    creator: { displayName: creator.name, avatarKey: creator.avatarKey },
    requester: {
      ...requester,
      name: requester.name ?? requester.alias,
      ...(viewer === 'creator' && { membershipId: membershipOf(community, requesterId)?.id ?? null }),
    },
    quote: quotes.at(-1) ?? null,
    quotes,
    neededBy: own.neededBy && (agreedOn > own.neededBy ? agreedOn : own.neededBy),
    lateDays: isMaking && !isReady ? lateDaysOf(request) : 0,
    latestDelivery: own.latestDelivery && {
      ...own.latestDelivery,
      files: filesOf(own.latestDelivery.files),
    },
    events: own.events.map((event) => ({
      ...event,
      files: keepsNothing ? [] : event.kind === 'delivered' ? filesOf(event.files) : event.files,
    })),
    shippingAddress: keepsNothing ? null : own.shippingAddress,
    acceptsAt: acceptsAt(request),
    problemWaits,
    problemAnswered: ticket?.status === 'waiting_on_user',
    settlesAt: isDisputed && isAnswered ? ticket.reopenUntil : null,
    creatorNotes: viewer === 'creator' ? own.creatorNotes : null,
    // Whoever has left the team makes nothing any more.
    maker:
      viewer === 'creator' && makerId && may(community, makerId, 'orders.manage')
        ? { id: makerId, name: personBy(world, makerId).displayName }
        : null,
    updatedAt: own.events.at(-1)?.createdAt ?? own.createdAt,
  };
}

const rowOf = ({ id, status, delivery, neededBy, quote, refundedPaise }: WorkRequest) => ({
  id,
  status,
  delivery,
  neededBy,
  pricePaise: quote?.pricePaise ?? null,
  refundedPaise,
});

on('GET /v1/communities/{communityId}/work-requests', ({ world, me, path, query }) => {
  const community = mayManage(world, me, path.communityId, 'orders.manage');
  const lane = checkOneOf(query, 'lane', LANES);
  const limit = Number(query.limit) || 50;
  const requests = requestsOf(community)
    .filter(({ status }) => LANE_OF[status] === lane)
    .toReversed();
  // What is due first is never left out, nor is whoever has waited longest.
  const dueOn = (request: StoredRequest) => standingQuote(request)?.deliverBy ?? '';
  if (lane === 'in_progress') requests.sort((one, other) => dueOn(other).localeCompare(dueOn(one)));
  // Some requests are never answered: they must not stand in the way of new ones.
  const newsOf = ({ events, createdAt }: StoredRequest) => events.at(-1)?.createdAt ?? createdAt;
  if (lane === 'new') requests.sort((one, other) => newsOf(other).localeCompare(newsOf(one)));
  const shown = lane === 'new' || lane === 'done' ? requests.slice(0, limit) : requests.slice(-limit);
  return {
    requests: shown.map((stored) => {
      const request = requestView(world, community, stored, 'creator');
      const { budgetMinPaise, budgetMaxPaise, heldPaise, balanceDuePaise, maker, settlesAt, updatedAt } =
        request;
      return {
        ...rowOf(request),
        title: titleOf(stored),
        budgetMinPaise,
        budgetMaxPaise,
        heldPaise,
        balanceDuePaise,
        requesterName: request.requester.name,
        readyBy: request.quote?.deliverBy ?? null,
        maker,
        settlesAt,
        updatedAt,
      };
    }),
  };
});

/** A request is for its two sides; for everyone else it is not there. */
export function requestBy(world: World, me: Person, path: { communityId: string; requestId: string }) {
  const community = communityBy(world, path.communityId);
  const request = requestsOf(community).find(({ id }) => id === path.requestId);
  const isMine = request?.requesterId === me.id;
  if (!request || !(isMine || may(community, me.id, 'orders.manage')))
    return refuse(404, 'item.not_found', 'This is no longer there');
  const viewer: WorkRequest['viewer'] = isMine ? 'member' : 'creator';
  return { community, request, viewer };
}

on('GET /v1/communities/{communityId}/work-requests/{requestId}', ({ world, me, path }) => {
  const { community, request, viewer } = requestBy(world, me, path);
  return requestView(world, community, request, viewer);
});

on('GET /v1/me/work-requests', ({ world, me }) => ({
  requests: world.communities.flatMap((community) =>
    requestsOf(community)
      .filter(({ requesterId }) => requesterId === me.id)
      .toReversed()
      .map((stored) => {
        const request = requestView(world, community, stored, 'member');
        const { status, styleName, requestTitle, brief, communityName, creator, can, settlesAt } = request;
        // A parcel is on its way: there is nothing to do yet.
        const isAsked = can.approve || can.payBalance || (can.accept && request.delivery === 'file');
        return {
          ...rowOf(request),
          styleName: request.style?.name ?? styleName,
          requestTitle,
          brief,
          communityId: community.id,
          communityName,
          creatorName: creator.displayName ?? communityName,
          // Whoever reported a problem waits for an answer.
          yourTurn: Boolean(status === 'disputed' ? settlesAt : isAsked),
        };
      }),
  ),
}));
