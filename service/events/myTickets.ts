import type { EventTicket, Pass } from '@/contract/event';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten, type Words } from '../frame/words';
import { DAY_MS, hasCome } from '../frame/indiaDays';
import { notify, whileWaiting } from '../people/notifications';
import { isBanned, whoMay } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { endTicket } from './endTicket';
import { eventView, isFreeToCancel, kitOf, ownTicketView, waitsForRefund } from './eventView';
import { dropSeat, seatWaiting } from './seats';
import { hasEnded, isLiveTicket, type StoredEvent, type StoredTicket } from './StoredEvent';
import { byStart, eventsOf } from './storedEvents';
import { backPaiseOf } from './tools/attendeeView';

const heldBy = (world: World, me: Person) =>
  world.communities.flatMap((community) =>
    eventsOf(community).flatMap((event) =>
      event.tickets
        .filter(({ personId }) => personId === me.id)
        .map((ticket) => ({
          community,
          event,
          ticket,
          owner: me,
          refundedPaise: backPaiseOf(world, ticket),
        })),
    ),
  );

type Held = ReturnType<typeof heldBy>[number];

const noTicket = () => refuse(404, 'ticket.not_found', 'This ticket does not exist');

export const myTicket = (world: World, me: Person, ticketId: string) =>
  heldBy(world, me).find(({ ticket }) => ticket.id === ticketId) ?? noTicket();

export const viewOf = ({ community, event, ticket, owner, refundedPaise }: Held): EventTicket => ({
  ...ownTicketView(event, ticket, owner),
  refundedPaise,
  kit: kitOf(event, ticket),
  // Behind a ban nobody can pay.
  ...(isBanned(community, owner.id) && { nextDue: null }),
  event: eventView(community, event, owner),
});

/** At the door. A tap in the list of guests weeks before takes nobody's right to cancel. */
const cameIn = ({ startsAt }: StoredEvent, { checkedInAt }: StoredTicket) =>
  checkedInAt !== null && Date.parse(checkedInAt) > Date.parse(startsAt) - DAY_MS;

// Tickets stay with their owner, also after leaving the community.
on('GET /v1/me/event-tickets', ({ world, me }) => ({
  tickets: heldBy(world, me)
    .map(viewOf)
    .toSorted((a, b) => byStart(a.event, b.event)),
}));

on('GET /v1/me/event-tickets/{ticketId}', ({ world, me, path }) =>
  viewOf(myTicket(world, me, path.ticketId)),
);

on('GET /v1/me/passes', ({ world, me }) => {
  const passes = heldBy(world, me)
    .filter(
      ({ event, ticket }) =>
        ticket.status === 'confirmed' && event.status === 'published' && !hasEnded(event),
    )
    .map(({ community, event, ticket }): Pass => ({
      id: ticket.id,
      code: event.kind === 'online' ? null : ticket.code,
      title: event.title,
      place: event.location,
      startsAt: event.startsAt,
      endsAt: event.endsAt,
      communityId: community.id,
      communityName: community.name,
    }));
  return { passes: passes.toSorted(byStart), googleWallet: false };
});

on('POST /v1/communities/{communityId}/events/{eventId}/tickets/{ticketId}/cancel', ({ world, me, path }) => {
  const held = myTicket(world, me, path.ticketId);
  const { community, event, ticket } = held;
  if (community.id !== path.communityId || event.id !== path.eventId) noTicket();
  // A press that is repeated after a lost answer changes nothing.
  if (!isLiveTicket(ticket) || waitsForRefund(event, ticket)) return viewOf(held);
  if (ticket.status !== 'waitlisted' && (cameIn(event, ticket) || hasCome(event.startsAt)))
    refuse(409, 'ticket.too_late', 'This ticket can no longer be cancelled');

  // After a new date hundreds may not be able to come: they share one row.
  const tellHosts = (
    hosts: string[],
    type: `event.${string}`,
    body: Words,
    tool: string,
    until?: ReturnType<typeof whileWaiting>,
  ) => {
    for (const who of hosts)
      if (who !== me.id)
        notify(world, who, {
          type,
          title: asWritten(me.displayName, event.title),
          body,
          by: me.displayName,
          about: `${type} ${event.id}`,
          until,
          link: `/community/${community.id}/events/manage/${event.id}/${tool}`,
          communityId: community.id,
        });
  };
  const hadSeat = ticket.status === 'confirmed';
  const isPaid = hadSeat && ticket.pricePaise > 0;
  if (isPaid && !isFreeToCancel(event, ticket)) {
    ticket.refundAskedAt = new Date().toISOString();
    const until = whileWaiting(() => ticket.refundAskedAt !== undefined);
    tellHosts(
      whoMay(community, 'orders.manage'),
      'event.refund_asked',
      'Asks for a refund',
      'refunds',
      until,
    );
    return viewOf(held);
  }

  // They may wait for another ticket than the one that was held for them: they keep their place in line.
  if (ticket.status === 'pending' && (ticket.waitsFor || ticket.offered)) {
    dropSeat(world, event, ticket);
    seatWaiting(world, community, event);
    return viewOf(held);
  }
  endTicket(world, community, event, ticket, { reason: 'Ticket cancelled', by: me });
  // Whoever runs it counts on them, or cooks for them. The refund tells its creator of one that was paid.
  const hosts = whoMay(community, 'products.manage').filter((who) => !isPaid || who !== community.creatorId);
  if (hadSeat) tellHosts(hosts, 'event.ticket_cancelled', 'Cancelled their ticket', 'people');
  return viewOf(held);
});
