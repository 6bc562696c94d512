import { CALL_HOLD_MS } from '@/contract/agreed/waits';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { hasCome, later } from '../frame/indiaDays';
import { type Sale, sold } from '../money/sold';
import { ticketView } from './eventView';
import { nameAndTime } from '../frame/timeWords';
import type { World } from '../world/World';
import { keepInChat } from './endTicket';
import { confirmSeat, isLapsed, seatWaiting, ticketOrders } from './seats';
import { hasEnded, isLiveTicket, type StoredTicket } from './StoredEvent';
import { eventsOf } from './storedEvents';

function ticketOf({ community, item }: Sale) {
  if (!community) return undefined;
  for (const event of eventsOf(community)) {
    const ticket = event.tickets.find(({ id }) => id === item.ref);
    if (ticket) return { community, event, ticket };
  }
  return undefined;
}

/**
 * A part whose money went back is not owed any more: its guest has often cancelled late, and the hosts keep the deposit
 * alone.
 */
function dropPart(ticket: StoredTicket, paidAt: string) {
  const part = ticket.instalments.find((each) => each.paidAt === paidAt);
  if (!part) return;
  ticket.instalments = ticket.instalments.filter((each) => each !== part);
  ticket.pricePaise -= part.amountPaise;
}

/** Any of them keeps the seat. */
const paidOrders = (world: World, { id }: StoredTicket) =>
  ticketOrders(world, id).filter(({ paidAt, status }) => paidAt && status !== 'refunded');

// The ticket holds the seat, not its order: a payment that failed can be tried again.
sold.ticket = {
  check(sale) {
    const found = ticketOf(sale);
    const isOpen = found && found.event.status !== 'cancelled' && !isLapsed(found.ticket);
    const due = isOpen && ticketView(found.event, found.ticket).nextDue;
    if (!due) return refuse(409, 'ticket.not_due', 'There is nothing to pay for this ticket any more');
    // Money at an old price may be on its way. Whoever comes back to it later pays what the ticket costs by now.
    const { createdAt, totalPaise } = sale.order;
    if (totalPaise !== due.amountPaise && hasCome(later(createdAt, CALL_HOLD_MS)))
      refuse(409, 'order.closed', 'This order can no longer be paid');
  },
  paid(sale) {
    const found = ticketOf(sale);
    if (!found) return;
    const part = found.ticket.instalments.find(({ paidAt }) => !paidAt);
    if (part) part.paidAt = sale.order.paidAt;
    // Its price may have been lowered since they began to pay.
    else if (found.ticket.status === 'pending') found.ticket.pricePaise = sale.order.totalPaise;
    if (found.ticket.status === 'pending') confirmSeat(found.event, found.ticket);
  },
  // A run every Sunday is an event each time, all of one name. A ticket that has ended has ended with all its parts.
  title(sale) {
    const { name } = sale.item;
    const found = ticketOf(sale);
    if (!found) return asWritten(name);
    const { event, ticket } = found;
    return nameAndTime(isLiveTicket(ticket) ? name : event.title, event.startsAt);
  },
  whole: (sale) => ticketOf(sale)?.event.title,
  // What was paid for has a bill.
  pages(sale) {
    const found = ticketOf(sale);
    if (!found || sale.order.totalPaise > 0) return undefined;
    const events = `/community/${found.community.id}/events`;
    const guests = `${events}/manage/${found.event.id}`;
    return { buyer: `${events}/tickets/${found.ticket.id}`, seller: guests, all: guests };
  },
  seatLeftPaise(sale) {
    const found = ticketOf(sale);
    if (!found || !isLiveTicket(found.ticket)) return 0;
    return paidOrders(sale.world, found.ticket)
      .filter((order) => order !== sale.order)
      .reduce((sum, { totalPaise, refundedPaise }) => sum + totalPaise - refundedPaise, 0);
  },
  // Or its guest would still come.
  stays(sale) {
    const found = ticketOf(sale);
    if (!found || hasEnded(found.event)) return null;
    if (paidOrders(sale.world, found.ticket).some((order) => order !== sale.order)) return null;
    return { en: 'Your ticket is no longer valid', hi: 'आपका टिकट अब नहीं चलेगा' };
  },
  ends(sale) {
    const found = ticketOf(sale);
    if (found) keepInChat(found.community, found.event, sale.buyer.id);
  },
  undone(sale) {
    const found = ticketOf(sale);
    if (!found || !sale.order.paidAt || !isLiveTicket(found.ticket)) return;
    if (paidOrders(sale.world, found.ticket).length > 0) {
      dropPart(found.ticket, sale.order.paidAt);
      return;
    }
    found.ticket.status = 'refunded';
    seatWaiting(sale.world, found.community, found.event);
  },
};
