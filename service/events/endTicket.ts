/*
 * Ends tickets: a ticket becomes refunded or cancelled, its unpaid orders are closed, its paid
 * ones go to the refund and the waiting list gets its turn. Callers end a single ticket through
 * endTicket; giveBackSeats goes through it for the free and waitlisted tickets of someone who is
 * out, and hangs on the endsWithBan list. Both change the stored ticket in place.
 */
import { endsWithBan } from '../communities/endsWithBan';
import { hasCome } from '../frame/indiaDays';
import { closeOrder } from '../money/closeOrder';
import { refundOrders } from '../money/refundOrder';
import { forgetSale } from '../money/bought';
import { groupMember } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { seatWaiting, ticketOrders } from './seats';
import type { StoredEvent, StoredTicket } from './StoredEvent';
import { eventsOf } from './storedEvents';

/** There whoever has set out hears how they get home, which may be later than planned. */
export function keepInChat(community: StoredCommunity, event: StoredEvent, who: string) {
  const chat = community.groups.find(({ id }) => id === event.groupId);
  const member = chat && groupMember(chat, who);
  // Before the start of an event that is still on, the mark stays as it was.
  if (member && (hasCome(event.startsAt) || event.status === 'cancelled')) member.letInFree = true;
}

/** Sends back what was paid for a ticket, and gives its seat to the next who waits. */
export function endTicket(
  world: World,
  community: StoredCommunity,
  event: StoredEvent,
  ticket: StoredTicket,
  refund: { reason: string; by: Person; bothKnow?: boolean },
) {
  // Read before the status is overwritten, since forgetSale below depends on it.
  const hadSeat = ticket.status === 'confirmed';
  // A confirmed ticket of 50000 paise becomes refunded; a free or waitlisted one becomes
  // cancelled.
  ticket.status = hadSeat && ticket.pricePaise > 0 ? 'refunded' : 'cancelled';
  ticket.refundAskedAt = undefined;
  const orders = ticketOrders(world, ticket.id);
  for (const order of orders) if (!order.paidAt) closeOrder(world, order, 'cancelled');
  // Orders already refunded are left out, so their money is not sent back twice.
  const paid = orders.filter(({ paidAt, status }) => paidAt && status !== 'refunded');
  // Comes before forgetSale, so the mark is set by the time the sale goes.
  keepInChat(community, event, ticket.personId);
  refundOrders(world, paid, refund);
  if (hadSeat) forgetSale(world, community, event.productId ?? event.id, ticket.personId);
  seatWaiting(world, community, event);
}

/** Whoever is out keeps what they have paid for alone. */
export function giveBackSeats(world: World, community: StoredCommunity, who: string, by: Person) {
  for (const event of eventsOf(community).filter(({ startsAt }) => !hasCome(startsAt)))
    for (const ticket of event.tickets) {
      const { personId, status, pricePaise } = ticket;
      const isFree = status === 'waitlisted' || (status === 'confirmed' && pricePaise === 0);
      if (personId !== who || !isFree) continue;
      endTicket(world, community, event, ticket, { reason: 'Left', by });
      ticket.comesBack = true;
    }
}

endsWithBan.push((world, { community, who, by }) => giveBackSeats(world, community, who, by));
