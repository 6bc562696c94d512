import type { EventAttendee } from '@/contract/event';
import { on } from '../frame/on';
import { personIn } from '../learning/personIn';
import { mustBeStaff } from '../world/access';
import { eventView, ticketView } from './eventView';
import { eventBy } from './events';

on('GET /v1/communities/{communityId}/events/{eventId}/dashboard', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const event = eventBy(community, path.eventId, me);
  const sendsKit = event.tiers.some(({ kit }) => kit);
  const rows = event.tickets.flatMap((stored): EventAttendee[] => {
    const { status, kitAddress } = stored;
    if (status === 'cancelled' || status === 'refunded') return [];
    const ticket = ticketView(event, stored);
    const { name, alias, avatarKey } = personIn(world, community, stored.personId);
    const isPaid = status === 'confirmed' && !ticket.nextDue;
    return [
      {
        ticketId: ticket.id,
        displayName: name,
        alias,
        avatarKey,
        tierName: ticket.tierName,
        seatNumber: ticket.seatNumber,
        status,
        paymentState: isPaid ? 'paid' : ticket.instalments.some(({ late }) => late) ? 'late' : 'due',
        nextDueAt: ticket.nextDue?.dueAt ?? null,
        checkedInAt: ticket.checkedInAt,
        code: ticket.code,
        waitlistPosition: ticket.waitlistPosition,
        kitAddressGiven: sendsKit ? kitAddress !== null : undefined,
        kitNotIncluded: ticket.kitNotIncluded,
        kitAddress: kitAddress && { city: kitAddress.city, pincode: kitAddress.pincode },
      },
    ];
  });
  const withStatus = (status: EventAttendee['status']) => rows.filter((row) => row.status === status);
  return {
    event: eventView(community, event, me.id),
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
