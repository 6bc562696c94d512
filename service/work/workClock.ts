import { indiaDate } from '@/contract/agreed/indiaDates';
import { stageOf } from '@/contract/agreed/work';
import type { WorkEvent, WorkQuote } from '@/contract/workRequests';
import { everySecond } from '../frame/everySecond';
import { isDone, ticketsOf } from '../help/storedTickets';
import { DAY_MS, hasCome, inDays, later } from '../frame/indiaDays';
import { takesNoMoney } from '../money/stillPayable';
import type { StoredCommunity } from '../world/StoredCommunity';
import { waitingDates } from '../world/standStill';
import type { World } from '../world/World';
import { requestsOf } from './storedRequests';
import type { StoredRequest } from './storedWork';
import { tellOfAcceptance, tellOfDay, tellOfQuote, tellOfRest, tellWork } from './tellWork';
import {
  acceptsAt,
  closesAt,
  eventRecord,
  isQuoteOver,
  openUntil,
  seenFrom,
  standingQuote,
} from './workRecords';
import { acceptWork, closeUnpaid, moneyOf, settleDispute } from './workSales';

/** After a delivery, or after the photos of a piece that is not paid in full, and again after the first reminder. */
const REMIND_DAYS = 3;
const MOST_REMINDERS = 2;

/** With each of them the days begin anew. */
const WAITS_SINCE: WorkEvent['kind'][] = ['proof_sent', 'delivered', 'shipped', 'resolved'];

function acceptByItself(world: World, community: StoredCommunity, request: StoredRequest) {
  acceptWork(world, community, request, null);
  tellWork(world, community, request, 'auto_accepted');
}

function remind(world: World, community: StoredCommunity, request: StoredRequest) {
  const at = request.events.findLastIndex(({ kind }) => WAITS_SINCE.includes(kind));
  const reminders = request.events.slice(at).filter(({ kind }) => kind === 'reminder');
  const begun = request.status === 'delivered' ? seenFrom(request) : request.events[at]?.createdAt;
  const from = reminders.at(-1)?.createdAt ?? begun;
  if (!from || !hasCome(later(from, REMIND_DAYS * DAY_MS))) return;
  const { balanceDuePaise } = moneyOf(world, request);
  if (balanceDuePaise > 0 && takesNoMoney(world, community)) return;
  if (request.status === 'proof_sent' && balanceDuePaise === 0) return;
  const left = MOST_REMINDERS - reminders.length;
  if (left === 0) return acceptByItself(world, community, request);
  const acceptedOn = acceptsAt(request) ?? inDays(left * REMIND_DAYS);
  request.events.push(
    eventRecord({
      kind: 'reminder',
      authorKind: 'platform',
      amountPaise: balanceDuePaise || null,
      body: left === 1 ? 'last' : null,
    }),
  );
  // What is locked until it is paid can't be judged.
  if (balanceDuePaise === 0) tellOfAcceptance(world, community, request, acceptedOn);
  else tellOfRest(world, community, request, { balanceDuePaise, acceptedOn });
}

/** It is being made, or finished and paid in full, and has yet to be posted. */
const waitsForMaker = (world: World, request: StoredRequest) => {
  const stage = stageOf(request);
  if (stage === 'proof_sent') return moneyOf(world, request).balanceDuePaise === 0;
  return stage === 'paid' || stage === 'in_progress';
};

const toldOfDay = new WeakSet<WorkQuote>();

function remindMaker(world: World, community: StoredCommunity, request: StoredRequest) {
  const { paidAt } = request;
  const quote = standingQuote(request);
  if (quote?.deliverBy !== inDays(1) || toldOfDay.has(quote)) return;
  // What was paid just now is on their mind.
  if (!paidAt || !hasCome(later(paidAt, DAY_MS))) return;
  toldOfDay.add(quote);
  tellOfDay(world, community, request);
}

waitingDates.push((_world, community, moved) => {
  for (const request of requestsOf(community)) {
    const quote = request.status === 'quoted' && standingQuote(request);
    if (!quote) continue;
    const end = closesAt(quote);
    // Its first day stays: the work is promised from there.
    quote.expiresInDays += (Date.parse(moved(end)) - Date.parse(end)) / DAY_MS;
  }
});

function expire(world: World, community: StoredCommunity, request: StoredRequest) {
  const quote = standingQuote(request);
  if (!quote || takesNoMoney(world, community) || !isQuoteOver(request, quote)) return;
  closeUnpaid(world, request);
  quote.state = 'expired';
  Object.assign(request, { status: 'cancelled', closeReason: 'no_reply' });
  request.events.push(eventRecord({ kind: 'expired', authorKind: 'platform' }));
  tellWork(world, community, request, 'expired');
}

const toldOfLastDay = new WeakSet<WorkQuote>();

/** Whoever was sent it yesterday has just read the day, and who ordered at a fixed price knows that it is not paid. */
function remindOfQuote(world: World, community: StoredCommunity, request: StoredRequest) {
  const quote = standingQuote(request);
  if (!quote || request.payFirst || toldOfLastDay.has(quote) || takesNoMoney(world, community)) return;
  if (openUntil(request, quote) !== indiaDate() || indiaDate(Date.parse(quote.createdAt)) >= inDays(-1))
    return;
  toldOfLastDay.add(quote);
  tellOfQuote(world, community, request, quote);
}

everySecond((world) => {
  for (const community of world.communities)
    for (const request of requestsOf(community)) {
      const { status, disputeTicketId } = request;
      if (status === 'quoted') {
        remindOfQuote(world, community, request);
        expire(world, community, request);
      }
      if (waitsForMaker(world, request)) remindMaker(world, community, request);
      if (hasCome(acceptsAt(request))) acceptByItself(world, community, request);
      else if (status === 'delivered' || status === 'proof_sent') remind(world, community, request);
      // Answered, and too late to be opened again.
      const ticket = status === 'disputed' && ticketsOf(world).find(({ id }) => id === disputeTicketId);
      if (ticket && isDone(ticket) && hasCome(ticket.reopenUntil)) settleDispute(world, community, request);
    }
});
