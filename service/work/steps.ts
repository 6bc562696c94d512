/*
 * Answers the calls that move a made-to-order request along, from its quote to delivery,
 * acceptance, rating or an early end. The usual path is: open finds the request and checks the
 * side, mustBe stops a step that does not fit the moment, the fields are checked, the stored
 * request is changed, say records an event, tellWork passes the news on and answer builds the new
 * view. While a problem is reported the stage stands in disputedFrom instead of status, so steps
 * that can happen beside one go through moveTo or handOver. The two payment steps leave the status
 * alone and hand on what payFor returns.
 */
import { isDeepStrictEqual } from 'node:util';
import { ACCEPT_DAYS } from '@/contract/agreed/waits';
import {
  BEFORE_POSTING,
  mayCorrect,
  mayEnd,
  REPORTABLE,
  stageOf,
  takesChanges,
} from '@/contract/agreed/work';
import type { WorkAnswer, WorkEvent, WorkRequest } from '@/contract/workRequests';
import { audit } from '../communities/audit';
import { endsWithBan } from '../communities/endsWithBan';
import { checkOneOf, checkText, checkWhole } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { takeBackFiles } from '../help/ownFiles';
import { isDone, openTicket, setTicketStatus } from '../help/storedTickets';
import { endOfDay } from '../frame/indiaDays';
import { checkAddress } from '../market/checkout';
import { refundOrders, workPayments } from '../money/refundOrder';
import { personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { checkDay } from './asking';
import { filesOfMember, requestBy, requestView } from './requests';
import { requestsOf } from './storedRequests';
import type { StoredRequest } from './storedWork';
import { tellOfQuote, tellWork } from './tellWork';
import { sentFiles } from './workFiles';
import { titleOf } from './workItem';
import { eventRecord, seenFrom, standingQuote } from './workRecords';
import { acceptWork, closeUnpaid, endWork, moneyOf, payFor, ticketOf, workOrdersOf } from './workSales';

/**
 * In paise, so one million rupees. It bounds the price of a quote and the amount a member proposes
 * with changes.
 */
const MOST_PAISE = 100_000_000;

/**
 * Callers go on as if the step is allowed, so refuse must not return. An undefined condition
 * counts as no.
 */
const mustBe = (possible: boolean | undefined) => {
  if (!possible) refuse(409, 'work.not_now', 'The request has moved on. Look at it again');
};

/** The request, for one of its sides. */
function open(
  { world, me, path }: { world: World; me: Person; path: { communityId: string; requestId: string } },
  side: WorkRequest['viewer'],
) {
  const found = requestBy(world, me, path);
  // Whoever made the request is its member, even with a role in the team, so the creator's steps
  // are refused to them on their own request.
  if (found.viewer !== side) refuse(403, 'staff.not_allowed', 'Your role does not allow this');
  const { community, request } = found;
  // This is what was possible when the call came in. It is not worked out again after a change, so
  // it has to be asked before anything moves.
  const { can } = requestView(world, community, request, side);
  // It reads request.events at each call, so it still adds to the right list after take-back has
  // put a new array there. Fields in more win over the three set here.
  const say = (kind: WorkEvent['kind'], more: Partial<WorkEvent> = {}) =>
    request.events.push(eventRecord({ kind, authorKind: side, authorName: me.displayName, ...more }));
  // Call it after the last change: the view is built at that moment, with what the side may do
  // next.
  const answer = (payment?: WorkAnswer['payment']): WorkAnswer => ({
    request: requestView(world, community, request, side),
    payment,
  });
  return { community, request, can, say, answer };
}

/** The work goes on beside a reported problem, and alone does not end it. */
function moveTo(request: StoredRequest, stage: StoredRequest['status']) {
  // For example, a revision of disputed work that was delivered sets disputedFrom to in_progress,
  // and the status stays disputed.
  if (request.status === 'disputed') request.disputedFrom = stage;
  else request.status = stage;
}

/** What was called settled stays so, but its member has a week to look at the new work and to disagree. */
function handOver(world: World, request: StoredRequest, stage: StoredRequest['status']) {
  moveTo(request, stage);
  const ticket = request.status === 'disputed' && ticketOf(world, request);
  // A ticket without an answer has no time limit running, so there is nothing to extend.
  if (!ticket || !isDone(ticket)) return;
  // The later of now and the time from seenFrom. ISO times sort as text in order of time, and the
  // empty string sorts before them, so without that time now is taken.
  const from = [new Date().toISOString(), seenFrom(request) ?? ''].toSorted().at(-1)!;
  ticket.reopenUntil = endOfDay(ACCEPT_DAYS, Date.parse(from));
}

/**
 * A field that is missing or empty becomes null without a check; anything else has to be a text of
 * at most 2000 characters.
 */
const wordsOf = (body: object, field: string) =>
  (body as Record<string, unknown>)[field] ? checkText(body, field, { max: 2000 }) : null;

/**
 * Reads status and not the stage, so a disputed request is never before its work.
 */
const beforeWork = ({ status }: StoredRequest) =>
  status === 'requested' || status === 'quoted' || status === 'changes_requested';

/** What nobody has paid for is no way to go on writing to the team. */
endsWithBan.push((world, { community, who, by }) => {
  // Requests past this point stay as they are. If the person in by is the one who goes, the event
  // counts as the member's own, otherwise as the team's.
  for (const request of requestsOf(community).filter(({ requesterId }) => requesterId === who)) {
    if (!beforeWork(request)) continue;
    closeUnpaid(world, request);
    request.status = 'cancelled';
    const authorKind = by.id === who ? 'member' : 'creator';
    request.events.push(eventRecord({ kind: 'cancelled', authorKind, authorName: by.displayName }));
  }
});

// Notes can be written at any stage. They leave no event and send no message, and requestView
// shows them to the creator's side only. An empty field clears them.
on('PATCH /v1/communities/{communityId}/work-requests/{requestId}/notes', (asked) => {
  const { request, answer } = open(asked, 'creator');
  request.creatorNotes = wordsOf(asked.body, 'creatorNotes');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/quote', (asked) => {
  const { world, body } = asked;
  const { community, request, can, say, answer } = open(asked, 'creator');
  mustBe(can.quote);
  // It is the creator who has to be verified, not the team member who writes the quote.
  if (!personBy(world, community.creatorId).verified)
    refuse(403, 'creator.unverified', 'Get verified first. Then people can order this');
  const pricePaise = checkWhole(body, 'pricePaise', { min: 100, max: MOST_PAISE });
  // A deposit of 0 or none at all means that the price is paid at once. The smallest deposit is
  // 100 paise, one rupee.
  const deposit = body.depositPaise ? checkWhole(body, 'depositPaise', { min: 100 }) : null;
  if (deposit && deposit > pricePaise) refuse(422, 'work.deposit', 'The deposit is more than the price');
  const delivery = body.delivery ? checkOneOf(body, 'delivery', ['file', 'parcel']) : request.delivery;
  // A deposit as high as the price is no deposit: 50_000 of 50_000 is stored as null, 20_000 of
  // 50_000 stays. Versions count from 1 over all quotes of the request, replaced ones too.
  const quote = {
    id: nextId(),
    version: request.quotes.length + 1,
    pricePaise,
    depositPaise: deposit === pricePaise ? null : deposit,
    state: 'open' as const,
    revisions: checkWhole(body, 'revisions', { max: 20 }),
    deliverBy: checkDay(body, 'deliverBy'),
    expiresInDays: checkWhole(body, 'expiresInDays', { min: 1, max: 90 }),
    delivery,
    includes: wordsOf(body, 'includes'),
    note: wordsOf(body, 'note'),
    createdAt: new Date().toISOString(),
  };
  // By now each field has passed its check, so a refused quote leaves the earlier one open and
  // payable.
  closeUnpaid(world, request);
  // Only open quotes are replaced, so that the new one is the single open quote; those in another
  // state keep it.
  for (const earlier of request.quotes) if (earlier.state === 'open') earlier.state = 'replaced';
  request.quotes.push(quote);
  // The quote may turn a file into a parcel or back, and later steps read the delivery from the
  // request.
  Object.assign(request, { status: 'quoted', delivery });
  say('quoted', { amountPaise: pricePaise, quoteVersion: quote.version, body: quote.note });
  tellOfQuote(world, community, request, quote);
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/decline', (asked) => {
  const { world, body } = asked;
  const { community, request, say, answer } = open(asked, 'creator');
  mustBe(beforeWork(request));
  // Checked before anything is closed: without a valid reason the request stays as it was.
  const reason = checkText(body, 'reason', { max: 1000 });
  closeUnpaid(world, request);
  Object.assign(request, { status: 'declined', closeReason: reason });
  say('declined', { body: reason });
  tellWork(world, community, request, 'declined');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/start', (asked) => {
  const { community, request, can, say, answer } = open(asked, 'creator');
  // This asks for the stage, so work can also begin while a problem with a paid request is open;
  // moveTo then keeps the problem.
  mustBe(can.start);
  moveTo(request, 'in_progress');
  Object.assign(request, { startedAt: new Date().toISOString(), makerId: asked.me.id });
  say('started');
  tellWork(asked.world, community, request, 'started');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/deliver', (asked) => {
  const { world, me, body } = asked;
  const { community, request, can, say, answer } = open(asked, 'creator');
  mustBe(can.deliver);
  // Files sent for another purpose may be open to others already.
  const files = sentFiles(world, me, body.fileIds, { notes: body.fileNotes, purpose: 'work_delivery' });
  // The preview has to be one of the files sent with this call. Any other id is dropped without an
  // error.
  const previewFileId = files.find(({ id }) => id === body.previewFileId)?.id ?? null;
  if (files.length === 0) refuse(422, 'work.files', 'Upload this file again');
  const note = wordsOf(body, 'note') ?? '';
  // The ids add up over deliveries, because the view also shows the files of earlier ones, and a
  // preview there has to stay unlocked.
  if (previewFileId) request.previewFileIds.push(previewFileId);
  // What was accepted stays so, and its money is its maker's.
  if (request.status !== 'accepted') handOver(world, request, 'delivered');
  // take-back compares deliveredAt with what the caller saw, so each delivery has to set it anew.
  Object.assign(request, {
    deliveredAt: new Date().toISOString(),
    latestDelivery: { files, note, previewFileId },
    makerId: me.id,
  });
  say('delivered', { files, body: note || null });
  tellWork(world, community, request, 'delivered');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/take-back', (asked) => {
  const { world, body } = asked;
  const { community, request, can, say, answer } = open(asked, 'creator');
  // A colleague may have done it: then an earlier delivery is the last one.
  mustBe(can.takeBack && body.deliveredAt === request.deliveredAt);
  // A shipment means that a parcel was marked as posted. That is undone by going back to
  // proof_sent, from where it can be shipped again.
  if (request.shipment) {
    const posted = request.events.findLast(({ kind }) => kind === 'shipped');
    // Compared by identity, so only the last such event goes and older ones stay in the history.
    request.events = request.events.filter((event) => event !== posted);
    Object.assign(request, { deliveredAt: null, shipment: null });
    moveTo(request, 'proof_sent');
    say('not_posted');
    tellWork(world, community, request, 'not_posted');
    return answer();
  }
  closeUnpaid(world, request);
  const last = request.events.findLast(({ kind }) => kind === 'delivered');
  request.events = request.events.filter((event) => event !== last);
  // Looked for after the last delivery is gone. With deliveries A and B, taking back B makes A the
  // latest again, with A's time as deliveredAt; with A alone both fields become null.
  const earlier = request.events.findLast(({ kind }) => kind === 'delivered');
  Object.assign(request, {
    deliveredAt: earlier?.createdAt ?? null,
    latestDelivery: earlier ? { files: earlier.files, note: earlier.body ?? '', previewFileId: null } : null,
  });
  // The stage goes back to in_progress even when an earlier delivery is left, so the member cannot
  // accept that one now.
  moveTo(request, 'in_progress');
  say('taken_back');
  tellWork(world, community, request, 'taken_back');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/finished-photos', (asked) => {
  const { world, me, body } = asked;
  const { community, request, can, say, answer } = open(asked, 'creator');
  // For parcels only, and only while the piece is being made or made good. Once the photos are
  // sent the stage is proof_sent, and a second set is refused.
  mustBe(can.sendProof);
  const files = sentFiles(world, me, body.fileIds);
  if (files.length === 0) refuse(422, 'work.files', 'Upload this file again');
  const note = wordsOf(body, 'note');
  handOver(world, request, 'proof_sent');
  request.makerId = me.id;
  say('proof_sent', { files, body: note });
  tellWork(world, community, request, 'proof_sent');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/ship', (asked) => {
  const { world, me, body } = asked;
  const { community, request, can, say, answer } = open(asked, 'creator');
  // The rest has to be paid before the parcel leaves.
  mustBe(can.ship);
  const trackingUrl = wordsOf(body, 'trackingUrl');
  // A bare number such as 12345 is refused here; it belongs in trackingNumber.
  if (trackingUrl && !/^https?:\/\/\S+$/i.test(trackingUrl))
    refuse(422, 'work.tracking', 'A tracking link begins with https://');
  const shipment = {
    courier: checkText(body, 'courier', { max: 100 }),
    trackingUrl,
    trackingNumber: wordsOf(body, 'trackingNumber'),
    arrivesOn: body.arrivesOn ? checkDay(body, 'arrivesOn') : null,
    note: wordsOf(body, 'note'),
  };
  // Unlike the finished photos, an empty list is accepted here.
  const files = sentFiles(world, me, body.fileIds);
  Object.assign(request, { deliveredAt: new Date().toISOString(), shipment });
  handOver(world, request, 'delivered');
  say('shipped', { files, body: shipment.note });
  tellWork(world, community, request, 'shipped');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/approve', (asked) => {
  const { world, me, body } = asked;
  const { community, request, can, answer } = open(asked, 'member');
  const quote = standingQuote(request);
  // Two quotes and a page that still shows the first: the member is told of the new one. An id
  // that belongs to no quote of this request falls through to the general refusal below.
  if (quote && request.quotes.some(({ id }) => id === body.quoteId) && quote.id !== body.quoteId)
    refuse(409, 'work.quote_replaced', 'There is a new quote. Look at it first');
  mustBe(can.approve && quote?.id === body.quoteId);
  // An address that is sent replaces the stored one. It may be left out only if one is stored
  // already.
  if (request.delivery === 'parcel' && (body.shippingAddress || !request.shippingAddress))
    request.shippingAddress = checkAddress(body.shippingAddress, false);
  return answer(payFor(world, me, community, request, 'quote'));
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/address', (asked) => {
  const { community, request, say, answer } = open(asked, 'member');
  // Only an address that exists can be changed, and only until the parcel is posted.
  mustBe(request.shippingAddress !== null && BEFORE_POSTING.includes(stageOf(request)));
  const shippingAddress = checkAddress(asked.body.shippingAddress, false);
  // Sent again, it is the same change.
  if (isDeepStrictEqual(shippingAddress, request.shippingAddress)) return answer();
  request.shippingAddress = shippingAddress;
  say('address_changed');
  // Of an order at a fixed price the creator hears once it is paid.
  if (!request.payFirst || request.paidAt) tellWork(asked.world, community, request, 'address_changed');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/correct', (asked) => {
  const { community, request, say, answer } = open(asked, 'member');
  mustBe(mayCorrect(request));
  // The text is checked before the event is added. The brief itself stays as written; the
  // correction stands beside it in the history.
  say('corrected', { body: checkText(asked.body, 'text', { max: 2000 }) });
  // Of an order at a fixed price the creator hears once it is paid.
  if (!request.payFirst || request.paidAt) tellWork(asked.world, community, request, 'corrected');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/pay-balance', (asked) => {
  const { community, request, can, answer } = open(asked, 'member');
  mustBe(can.payBalance);
  return answer(payFor(asked.world, asked.me, community, request, 'rest'));
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/changes', (asked) => {
  const { world, body } = asked;
  const { community, request, can, say, answer } = open(asked, 'member');
  // Comes before the general check, so that the member reads the real reason and not that the
  // request has moved on.
  if (request.payFirst) refuse(409, 'work.fixed_price', 'This price is fixed');
  mustBe(can.approve);
  const text = checkText(body, 'text', { max: 2000 });
  // The amount is only a proposal kept with the event. No quote changes until the creator writes a
  // new one.
  const amountPaise = body.pricePaise ? checkWhole(body, 'pricePaise', { min: 100, max: MOST_PAISE }) : null;
  closeUnpaid(world, request);
  // This takes the approval of the old quote away, and lets the creator quote again.
  request.status = 'changes_requested';
  say('changes', { body: text, amountPaise });
  tellWork(world, community, request, 'changes');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/revision', (asked) => {
  const { world, body } = asked;
  const { community, request, say, answer } = open(asked, 'member');
  mustBe(takesChanges(request));
  const text = checkText(body, 'text', { max: 2000 });
  // With 2 revisions agreed, the calls at 0 and 1 used pass and the one at 2 is refused. Without a
  // quote none are free.
  if (request.revisionsUsed >= (standingQuote(request)?.revisions ?? 0))
    refuse(409, 'work.no_changes_left', 'The free changes are used up');
  closeUnpaid(world, request);
  // The work goes back to its maker, and a reported problem stays open beside it.
  moveTo(request, 'in_progress');
  request.revisionsUsed += 1;
  say('revision', { body: text });
  tellWork(world, community, request, 'revision');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/accept', (asked) => {
  const { world, me } = asked;
  const { community, request, can, answer } = open(asked, 'member');
  mustBe(can.accept);
  acceptWork(world, community, request, me);
  // Whoever accepts it has no problem left.
  const ticket = ticketOf(world, request);
  // A ticket that is done already keeps its status.
  if (ticket && !isDone(ticket)) setTicketStatus(ticket, 'resolved');
  tellWork(world, community, request, 'accepted');
  return answer();
});

on('DELETE /v1/communities/{communityId}/work-requests/{requestId}/files', (asked) => {
  const { world, me } = asked;
  const { request, can, answer } = open(asked, 'member');
  const files = filesOfMember(request);
  // can.deleteFiles is also false when there are no files, so the length is asked first: with
  // nothing to delete the call goes through.
  if (files.length > 0 && !can.deleteFiles)
    refuse(409, 'files.needed', 'You can delete them once this is done');
  takeBackFiles(world, me, files);
  return answer().request;
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/dispute', (asked) => {
  const { world, me, body } = asked;
  const { community, request, say, answer } = open(asked, 'member');
  // One problem per request: the ticket id stays on it after the answer, so a second report is
  // refused here.
  mustBe(REPORTABLE.includes(request.status) && !request.disputeTicketId);
  const text = checkText(body, 'text');
  const files = sentFiles(world, me, body.fileIds);
  closeUnpaid(world, request);
  const ticket = openTicket(world, {
    by: me,
    communityId: community.id,
    category: 'order',
    subject: titleOf(request),
    body: text,
    attachments: files.map(({ id }) => id),
    orderId: workOrdersOf(world, request).findLast(({ paidAt }) => paidAt)?.id ?? null,
  });
  // This link is how the view finds the ticket, and with it whether the problem still waits or has
  // been answered.
  request.disputeTicketId = ticket.id;
  // Whoever could not write back any more would lose their money: others are opened again twice only.
  ticket.reopensLeft = 99;
  // The money of accepted work is with its creator already: the ticket alone is left.
  if (request.status !== 'accepted')
    Object.assign(request, { status: 'disputed', disputedFrom: request.status });
  // The event is added for accepted work too, whose status does not change.
  say('disputed', { body: text, files });
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/rate', (asked) => {
  const { world, body } = asked;
  const { community, request, can, say, answer } = open(asked, 'member');
  // Possible only while there is no rating, so it is given once.
  mustBe(can.rate);
  request.rating = checkWhole(body, 'rating', { min: 1, max: 5 });
  request.ratingNote = body.note ? checkText(body, 'note', { max: 280 }) : null;
  // The event carries neither the number nor the note; both stand on the request.
  say('rated');
  tellWork(world, community, request, 'rated');
  return answer();
});

on('POST /v1/communities/{communityId}/work-requests/{requestId}/cancel', (asked) => {
  const { world, me, path, body } = asked;
  // Both sides may call this, so the side is looked up first and then handed to open, which needs
  // to be told one.
  const { viewer } = requestBy(world, me, path);
  const { community, request, say, answer } = open(asked, viewer);
  const stage = stageOf(request);
  const isHeld = ['in_progress', 'proof_sent', 'disputed'].includes(request.status);
  const { paidPaise, refundedPaise } = moneyOf(world, request);
  // The way for a member to stop work where part of the money may stay with its maker. It is tried
  // first, and ends here.
  if (viewer === 'member' && mayEnd({ ...request, refundedPaise })) {
    // Whoever was still told that all comes back has left nothing to the maker.
    mustBe(body.keepsPaise === paidPaise - refundedPaise);
    endWork(world, community, request);
    say('cancelled');
    tellWork(world, community, request, 'resolved');
    return answer();
  }
  // At the stage paid either side can call it off for a full refund. Later only the creator can,
  // while it is being made or disputed; delivered work without a problem is refused.
  const isPaid = stage === 'paid' || (viewer === 'creator' && isHeld);
  mustBe(isPaid || (viewer === 'member' && beforeWork(request)));
  closeUnpaid(world, request);
  if (isPaid) {
    // A reported problem ends with it: no part of the money may count as what was agreed on.
    request.status = stage;
    // Once all is back, the request is called off, and both sides are told.
    const payments = workPayments(world, workOrdersOf(world, request)[0]!);
    refundOrders(world, payments, { reason: 'Cancelled', by: me });
    // A refund by the team is written to the community's log; a member who calls off their own
    // request is not.
    if (viewer === 'creator')
      audit(community, {
        by: me,
        action: 'order.refunded',
        target: { kind: 'work', id: request.id },
        subject: titleOf(request),
      });
    return answer();
  }
  // Only the member gets here, with a request that was not paid, so no money has to go back.
  request.status = 'cancelled';
  say('withdrawn');
  tellWork(world, community, request, 'withdrawn');
  return answer();
});
