import { on } from '../frame/on';
import { text } from '../frame/checks';
import { callOff } from '../video/callOff';
import { mayManage } from '../world/access';
import { badEvent } from './checkEvent';
import { endTicket } from './endTicket';
import { eventBy } from './events';
import { eventView } from './eventView';
import { hasEnded, isLiveTicket, type StoredTicket } from './StoredEvent';
import { sessionOf } from './storedEvents';
import { tellGuests, tellHosts } from './tellGuests';
import { clearRooms } from './tools/rooms';

on('POST /v1/communities/{communityId}/events/{eventId}/cancel', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const event = eventBy(community, path.eventId, me);
  if (!text(500, 1)(body?.reason)) badEvent('reason');
  // A press that is repeated after a lost answer changes nothing.
  if (event.status === 'cancelled') return eventView(community, event, me);
  // What it has earned goes back for good.
  if (event.status !== 'draft' && hasEnded(event)) mayManage(world, me, community.id, 'orders.manage');
  const tickets = event.tickets.filter(isLiveTicket);
  clearRooms(event);
  const live = sessionOf(community, event);
  event.status = 'cancelled';
  // Where nobody needs a ticket, people wait on its page all the same.
  const guests = tickets.map(({ personId }) => personId);
  if (live?.status === 'scheduled') callOff(world, community, live, guests);
  const refund = { reason: body.reason, by: me, bothKnow: true };
  for (const ticket of tickets) endTicket(world, community, event, ticket, refund);
  tellHosts(world, me, event, tickets, { type: 'event.cancelled', title: 'An event was cancelled' });
  const isRefunded = ({ status }: StoredTicket) => status === 'refunded';
  for (const [told, title] of [
    [tickets.filter(isRefunded), 'Cancelled: you get your money back'],
    [tickets.filter((ticket) => !isRefunded(ticket)), 'An event was cancelled'],
  ] as const)
    tellGuests(world, event, told, { type: 'event.cancelled', title });
  return eventView(community, event, me);
});
