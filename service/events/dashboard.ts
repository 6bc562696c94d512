import type { EventAttendee } from '@/contract/event';
import { on } from '../frame/on';
import { mustBeStaff } from '../world/access';
import { eventView } from './eventView';
import { eventBy } from './events';
import { holdsSeat } from './StoredEvent';
import { attendeeView, backPaiseOf } from './tools/attendeeView';

on('GET /v1/communities/{communityId}/events/{eventId}/dashboard', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const event = eventBy(community, path.eventId, me);
  const rows = event.tickets.flatMap((ticket) => attendeeView(world, community, event, ticket) ?? []);
  const withStatus = (status: EventAttendee['status']) => rows.filter((row) => row.status === status);
  const seen = eventView(community, event, me);
  const back = event.tickets.filter(holdsSeat).map((ticket) => backPaiseOf(world, ticket));
  return {
    // What went back to guests who still come is not to come any more.
    event: { ...seen, bookedPaise: back.reduce((sum, paise) => sum - paise, seen.bookedPaise) },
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
