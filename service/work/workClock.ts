import type { WorkEvent } from '@/contract/workRequests';
import { everySecond } from '../frame/everySecond';
import { isDone, ticketsOf } from '../help/storedTickets';
import { DAY_MS, hasCome, later } from '../learning/indiaDays';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { requestsOf } from './storedRequests';
import type { StoredRequest } from './storedWork';
import { tellWork } from './tellWork';
import { acceptsAt, eventRecord, isQuoteOver, seenFrom, standingQuote } from './workRecords';
import { acceptWork, closeUnpaid, moneyOf, settleDispute } from './workSales';

/** Days after a delivery, or after the photos of a piece that is not paid in full. */
const REMIND_DAYS = [3, 6];

/** With each of them the days begin anew. */
const WAITS_SINCE: WorkEvent['kind'][] = ['proof_sent', 'delivered', 'shipped', 'resolved'];

function remind(world: World, community: StoredCommunity, request: StoredRequest) {
  const at = request.events.findLastIndex(({ kind }) => WAITS_SINCE.includes(kind));
  const reminders = request.events.slice(at).filter(({ kind }) => kind === 'reminder').length;
  const days = REMIND_DAYS[reminders];
  const from = request.status === 'delivered' ? seenFrom(request) : request.events[at]?.createdAt;
  if (!from || !days || !hasCome(later(from, days * DAY_MS))) return;
  const { balanceDuePaise } = moneyOf(world, request);
  if (request.status === 'proof_sent' && balanceDuePaise === 0) return;
  request.events.push(
    eventRecord({
      kind: 'reminder',
      authorKind: 'platform',
      amountPaise: balanceDuePaise || null,
      body: reminders === REMIND_DAYS.length - 1 ? 'last' : null,
    }),
  );
  tellWork(world, community, request, 'reminder');
}

function expire(world: World, community: StoredCommunity, request: StoredRequest) {
  const quote = standingQuote(request);
  if (!quote || !isQuoteOver(request, quote)) return;
  closeUnpaid(world, request);
  quote.state = 'expired';
  Object.assign(request, { status: 'cancelled', closeReason: 'no_reply' });
  request.events.push(eventRecord({ kind: 'expired', authorKind: 'platform' }));
  tellWork(world, community, request, 'expired');
}

everySecond((world) => {
  for (const community of world.communities)
    for (const request of requestsOf(community)) {
      const { status, disputeTicketId } = request;
      if (status === 'quoted') expire(world, community, request);
      if (hasCome(acceptsAt(request))) {
        acceptWork(world, community, request, null);
        tellWork(world, community, request, 'auto_accepted');
      } else if (status === 'delivered' || status === 'proof_sent') remind(world, community, request);
      // Answered, and too late to be opened again.
      const ticket = status === 'disputed' && ticketsOf(world).find(({ id }) => id === disputeTicketId);
      if (ticket && isDone(ticket) && hasCome(ticket.reopenUntil)) settleDispute(world, community, request);
    }
});
