import type { WorkEvent } from '@/contract/workRequests';
import { everySecond } from '../frame/everySecond';
import { isDone, type StoredTicket, tellTeam, ticketsOf } from '../help/storedTickets';
import { DAY_MS, hasCome, later } from '../learning/indiaDays';
import { personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { requestsOf } from './storedRequests';
import type { StoredRequest } from './storedWork';
import { tellOfRest, tellWork } from './tellWork';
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
  const isLast = reminders === REMIND_DAYS.length - 1;
  request.events.push(
    eventRecord({
      kind: 'reminder',
      authorKind: 'platform',
      amountPaise: balanceDuePaise || null,
      body: isLast ? 'last' : null,
    }),
  );
  if (request.status === 'proof_sent') tellOfRest(world, community, request, { balanceDuePaise, isLast });
  else tellWork(world, community, request, 'reminder');
}

const SETTLE_DAYS = 7;

/** The answer after which the team was asked. */
const askedAfter = new WeakMap<StoredTicket, string>();

/** Whoever is content with an answer seldom writes back: only the team can say that the problem is settled. */
function askIfSettled(world: World, ticket: StoredTicket) {
  const { status, updatedAt, accountId } = ticket;
  if (status !== 'waiting_on_user' || askedAfter.get(ticket) === updatedAt) return;
  if (!hasCome(later(updatedAt, SETTLE_DAYS * DAY_MS))) return;
  askedAfter.set(ticket, updatedAt);
  const { displayName } = personBy(world, accountId);
  tellTeam(world, ticket, {
    en: `${displayName} has not written again. Is it settled? Then mark it as sorted`,
    hi: `${displayName} का नया मैसेज नहीं आया। मामला सुलझ गया? तो उसे “सुलझ गया” चुनकर बंद करें`,
  });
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
      else if (ticket) askIfSettled(world, ticket);
    }
});
