import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { mustBeStaff } from '../../world/access';
import { eventBy } from '../events';
import { attendeeView } from './attendeeView';

on('POST /v1/communities/{communityId}/events/{eventId}/check-in', ({ world, me, path, body }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const event = eventBy(community, path.eventId, me);
  const code = typeof body?.code === 'string' ? body.code.trim().toUpperCase() : '';
  const ticket =
    event.tickets.find((each) => each.code === code) ??
    refuse(404, 'ticket.not_found', 'No ticket of this event has this code');
  const attendee =
    attendeeView(world, community, event, ticket) ??
    refuse(409, 'ticket.ended', 'This ticket is no longer valid');
  if (ticket.status === 'pending') refuse(409, 'ticket.unpaid', 'This ticket is not paid yet');
  if (ticket.status === 'waitlisted') refuse(409, 'ticket.waitlisted', 'This guest is still on the waitlist');
  const checkedInNow = !ticket.checkedInAt;
  ticket.checkedInAt ??= new Date().toISOString();
  return { attendee: { ...attendee, checkedInAt: ticket.checkedInAt }, checkedInNow };
});

on(
  'DELETE /v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/check-in',
  ({ world, me, path: { communityId, eventId, ticketId } }) => {
    const { tickets } = eventBy(mustBeStaff(world, me, communityId), eventId, me);
    for (const ticket of tickets) if (ticket.id === ticketId) ticket.checkedInAt = null;
    return { ticketId };
  },
);
