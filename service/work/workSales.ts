import { stageOf } from '@/contract/agreed/work';
import type { WorkEvent } from '@/contract/workRequests';
import { inDays } from '../frame/indiaDays';
import { refuse } from '../frame/Refusal';
import { isDone, setTicketStatus, tellSettled, ticketsOf } from '../help/storedTickets';
import { closeOrder } from '../money/closeOrder';
import { freeHeld } from '../money/freeHeld';
import { heldFor } from '../money/heldFor';
import { checkoutOf, makeOrder } from '../money/makeOrder';
import { type Sale, sold } from '../money/sold';
import { ordersOf } from '../money/storedOrders';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { requestsOf } from './storedRequests';
import type { StoredRequest } from './storedWork';
import { mustTakeWork } from './storefront';
import { tellWork } from './tellWork';
import { workItem, workLink } from './workItem';
import { acceptsAt, eventRecord, firstPaise, readyOn, standingQuote } from './workRecords';

export const workOrdersOf = (world: World, request: StoredRequest) =>
  ordersOf(world).filter(({ items }) =>
    items.some(({ sold: kind, productId }) => kind === 'quote' && productId === request.id),
  );

const sum = (all: number[]) => all.reduce((one, other) => one + other, 0);

const isOver = ({ status }: StoredRequest) => status === 'cancelled' || status === 'resolved';

export function moneyOf(world: World, request: StoredRequest) {
  const paid = workOrdersOf(world, request).filter(({ paidAt }) => paidAt);
  const left = (order: (typeof paid)[number]) => order.totalPaise - order.refundedPaise;
  const held = paid.filter((order) => left(order) > 0 && heldFor(world, order));
  const paidPaise = sum(paid.map(({ totalPaise }) => totalPaise));
  const heldPaise = sum(held.map(left));
  const approved = request.quotes.findLast(({ state }) => state === 'approved');
  const balanceDuePaise = isOver(request) ? 0 : Math.max(0, (approved?.pricePaise ?? 0) - paidPaise);
  return {
    paidPaise,
    refundedPaise: sum(paid.map(({ refundedPaise }) => refundedPaise)),
    heldPaise,
    releasedPaise: sum(paid.map(left)) - heldPaise,
    balanceDuePaise,
    balanceUnpaid: request.status === 'accepted' && balanceDuePaise > 0,
  };
}

/** The old price must not be paid any more. */
export function closeUnpaid(world: World, request: StoredRequest) {
  for (const order of workOrdersOf(world, request)) closeOrder(world, order, 'cancelled');
}

/** Asked again it gives the same open payment. */
export function payFor(
  world: World,
  me: Person,
  community: StoredCommunity,
  request: StoredRequest,
  what: 'quote' | 'rest',
) {
  const quote = standingQuote(request)!;
  const item =
    what === 'rest'
      ? workItem(request, 'rest', moneyOf(world, request).balanceDuePaise)
      : workItem(request, quote.depositPaise ? 'deposit' : 'price', firstPaise(quote));
  const { order } = makeOrder(world, me, { communityId: community.id, items: [item] });
  return { checkout: checkoutOf(world, order) };
}

export const paysRest = (request: StoredRequest) =>
  ['proof_sent', 'delivered', 'accepted'].includes(stageOf(request));

/** Its money is free from now on, and its files are open if nothing is due. */
export function acceptWork(
  world: World,
  community: StoredCommunity,
  request: StoredRequest,
  by: Person | null,
) {
  const { balanceDuePaise } = moneyOf(world, request);
  request.status = 'accepted';
  request.acceptedBy = by ? 'member' : 'auto';
  const accepted = eventRecord({
    kind: by ? 'accepted' : 'auto_accepted',
    authorKind: by ? 'member' : 'platform',
    authorName: by?.displayName ?? null,
  });
  request.acceptedAt = accepted.createdAt;
  request.events.push(accepted);
  if (balanceDuePaise > 0)
    request.events.push(
      eventRecord({ kind: 'balance_unpaid', authorKind: 'platform', amountPaise: balanceDuePaise }),
    );
  freeHeld(world, community.creatorId);
}

const requestOf = ({ community, item }: Sale) =>
  community ? requestsOf(community).find(({ id }) => id === item.productId) : undefined;

export const isSettled = (request: StoredRequest) =>
  request.status === 'accepted' || request.status === 'declined' || isOver(request);

/** Declined, called off, or never paid. */
export const endedBeforeWork = (request: StoredRequest) => isSettled(request) && !request.startedAt;

sold.quote = {
  check(sale) {
    const { world, item, community } = sale;
    const request = requestOf(sale);
    const quote = request && standingQuote(request);
    if (request?.payFirst && !request.paidAt && community) mustTakeWork(world, community);
    const duePaise =
      !request || !quote
        ? null
        : item.ref === 'rest'
          ? paysRest(request) && moneyOf(world, request).balanceDuePaise
          : request.status === 'quoted' && quote.state === 'open' && firstPaise(quote);
    if (!duePaise || duePaise !== item.unitPricePaise)
      refuse(409, 'work.not_payable', 'This can no longer be paid. Look at the request again');
  },
  paid(sale) {
    const { world, order, item, buyer, community } = sale;
    const request = requestOf(sale);
    if (!request || !community) return;
    const said: Partial<WorkEvent> = { authorName: buyer.displayName, amountPaise: order.totalPaise };
    if (item.ref === 'rest') {
      const stage = stageOf(request);
      request.events.push(eventRecord({ ...said, kind: 'balance_paid', authorKind: 'member' }));
      // Who pays a finished piece after its day has not made its maker late.
      const approved = standingQuote(request);
      if (approved && stage === 'proof_sent' && approved.deliverBy < inDays(0))
        approved.deliverBy = inDays(1);
      // A piece that counted as accepted is posted after all.
      if (request.status === 'accepted' && stage === 'proof_sent') goOn(world, request, stage);
      // While a problem is reported, its files open, and the money waits with the rest.
      if (request.status === 'delivered') acceptWork(world, community, request, buyer);
      return;
    }
    const quote = standingQuote(request);
    if (quote) Object.assign(quote, { state: 'approved', deliverBy: readyOn(community, request, quote) });
    request.status = 'paid';
    request.paidAt = order.paidAt;
    request.events.push(eventRecord({ ...said, kind: 'paid', authorKind: 'member' }));
  },
  heldFor(sale) {
    const request = requestOf(sale);
    if (!request || isOver(request) || stageOf(request) === 'accepted') return null;
    // What was paid before a piece counted as accepted is its maker's. The rest waits until it has arrived.
    return sale.order.paidAt! < (request.acceptedAt ?? '') ? null : 'work_pending';
  },
  waitsSince(sale) {
    const request = requestOf(sale);
    if (!request) return [];
    // What was delivered is soon accepted by itself.
    return [standingQuote(request)?.deliverBy, request.events.at(-1)?.createdAt, acceptsAt(request)];
  },
  pages(sale) {
    const request = requestOf(sale);
    const link = request && sale.community ? workLink(sale.community, request) : '/work-requests';
    return { buyer: link, seller: link };
  },
  payments(sale) {
    const request = requestOf(sale);
    return request ? workOrdersOf(sale.world, request) : [];
  },
  refunded(sale, by) {
    const { world, community } = sale;
    const request = requestOf(sale);
    if (!request || !community) return;
    const paid = workOrdersOf(world, request).filter(({ paidAt }) => paidAt);
    const isAllBack = paid.every(({ status }) => status === 'refunded');
    const ticket = ticketOf(world, request);
    // Nobody waits for an answer any more.
    if (isAllBack && ticket && !isDone(ticket)) setTicketStatus(ticket, 'resolved');
    if (request.status === 'disputed') return answerWithRefund(world, community, request);
    if (isOver(request) || !isAllBack) return;
    request.status = 'cancelled';
    const authorKind = by.id === request.requesterId ? 'member' : 'creator';
    request.events.push(eventRecord({ kind: 'cancelled', authorKind, authorName: by.displayName }));
    closeUnpaid(world, request);
    // That some money comes back doesn't say that nobody comes on the day.
    if (authorKind === 'creator') tellWork(world, community, request, 'cancelled');
  },
};

export const ticketOf = (world: World, { disputeTicketId }: StoredRequest) =>
  ticketsOf(world).find(({ id }) => id === disputeTicketId);

/** A reported problem is over, and what is wrong from now on is a new one. */
function goOn(world: World, request: StoredRequest, status: StoredRequest['status']) {
  const ticket = ticketOf(world, request);
  if (ticket) {
    setTicketStatus(ticket, 'closed');
    Object.assign(ticket, { reopenUntil: null, reopensLeft: 0 });
    request.disputeTicketId = null;
  }
  request.status = status;
}

export function endWork(world: World, community: StoredCommunity, request: StoredRequest) {
  goOn(world, request, 'resolved');
  request.acceptedAt = new Date().toISOString();
  closeUnpaid(world, request);
  freeHeld(world, community.creatorId);
}

/** A part of the money answers a reported problem as words do: its member has the same days to disagree. */
function answerWithRefund(world: World, community: StoredCommunity, request: StoredRequest) {
  const ticket = ticketOf(world, request);
  const { paidPaise, refundedPaise } = moneyOf(world, request);
  if (!ticket || refundedPaise === paidPaise) return settleDispute(world, community, request);
  if (isDone(ticket)) return;
  setTicketStatus(ticket, 'resolved');
  tellSettled(world, ticket);
}

/** Nobody disagrees any more, or all money is back. Work that is not there yet, or not paid in full, goes on. */
export function settleDispute(world: World, community: StoredCommunity, request: StoredRequest) {
  const stage = stageOf(request);
  const { paidPaise, refundedPaise, balanceDuePaise } = moneyOf(world, request);
  const isWhole = stage === 'delivered' && balanceDuePaise === 0;
  if (isWhole || refundedPaise === paidPaise || stage === 'disputed') {
    request.status = 'resolved';
    request.acceptedAt = new Date().toISOString();
    closeUnpaid(world, request);
  } else goOn(world, request, stage);
  request.events.push(eventRecord({ kind: 'resolved', authorKind: 'platform' }));
  freeHeld(world, community.creatorId);
}
