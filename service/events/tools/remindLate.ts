import { on } from '../../frame/on';
import { refuse } from '../../frame/Refusal';
import { mayManage } from '../../world/access';
import { eventBy, ticketBy } from '../events';
import { ticketView, waitsForRefund } from '../eventView';
import { hearsOfParts } from '../remindOfParts';
import { holdsSeat } from '../StoredEvent';
import { tellGuests } from '../tellGuests';

on('POST /v1/communities/{communityId}/events/{eventId}/remind-late', ({ world, me, path, body }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const event = eventBy(community, path.eventId, me);
  const asked = body?.ticketId === undefined ? event.tickets : [ticketBy(event, body.ticketId)];
  const behind = asked.filter(
    (ticket) => holdsSeat(ticket) && ticketView(event, ticket).instalments.some(({ late }) => late),
  );
  const reached = behind.filter((ticket) => hearsOfParts(world, community, event, ticket));
  if (reached.length === 0)
    refuse(
      409,
      'ticket.not_late',
      behind.some((ticket) => waitsForRefund(event, ticket))
        ? 'They have asked for a refund. Answer that first.'
        : behind.length > 0
          ? 'This person is not a member'
          : 'No payment is late any more',
    );
  tellGuests(world, event, reached, {
    type: 'event.payment_late',
    title: 'A payment for your ticket is late',
  });
  return { reminded: reached.length, ticketIds: reached.map(({ id }) => id) };
});
