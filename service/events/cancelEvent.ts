import { on } from '../frame/on';
import { text } from '../market/checkProduct';
import { mayManage } from '../world/access';
import { badEvent } from './checkEvent';
import { endTicket } from './endTicket';
import { eventBy } from './events';
import { eventView } from './eventView';
import { isLiveTicket, type StoredTicket } from './StoredEvent';
import { tellGuests } from './tellGuests';

on('POST /v1/communities/{communityId}/events/{eventId}/cancel', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const event = eventBy(community, path.eventId, me);
  if (!text(500, 1)(body?.reason)) badEvent('reason');
  const tickets = event.tickets.filter(isLiveTicket);
  event.status = 'cancelled';
  for (const ticket of tickets) endTicket(world, community, event, ticket, { reason: body.reason, by: me });
  const isRefunded = ({ status }: StoredTicket) => status === 'refunded';
  for (const [told, title] of [
    [tickets.filter(isRefunded), 'Cancelled: you get your money back'],
    [tickets.filter((ticket) => !isRefunded(ticket)), 'An event was cancelled'],
  ] as const)
    tellGuests(world, event, told, { type: 'event.cancelled', title });
  return eventView(community, event, me.id);
});
