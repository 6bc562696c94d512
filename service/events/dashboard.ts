import type { EventAttendee } from '@/contract/event';
import { on } from '../frame/on';
import { mustBeStaff } from '../world/access';
import { eventView } from './eventView';
import { eventBy } from './events';
import { attendeeView } from './tools/attendeeView';

on('GET /v1/communities/{communityId}/events/{eventId}/dashboard', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const event = eventBy(community, path.eventId, me);
  const rows = event.tickets.flatMap((ticket) => attendeeView(world, community, event, ticket) ?? []);
  const withStatus = (status: EventAttendee['status']) => rows.filter((row) => row.status === status);
  return {
    event: eventView(community, event, me),
    attendees: rows.filter(({ status }) => status !== 'waitlisted'),
    waitlist: withStatus('waitlisted'),
    counts: {
      confirmed: withStatus('confirmed').length,
      pending: withStatus('pending').length,
      waitlisted: withStatus('waitlisted').length,
      checkedIn: rows.filter(({ checkedInAt }) => checkedInAt).length,
    },
  };
});
