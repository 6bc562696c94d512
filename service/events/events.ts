import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { communityBy, isBanned, isStaff, mustBeStaff, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { WEB_URL } from '../frame/webUrl';
import { calendarFile } from './calendarFile';
import { eventView } from './eventView';
import type { StoredEvent } from './StoredEvent';
import { byStart, eventsOf, isGuest, isOpenTo, listedEvents } from './storedEvents';

/*
 * Events and their tickets:
 *
 * 1. An event that is put off takes along what hangs on it: the groups that came with a ticket, and open payments.
 * 2. Guests hear of a change in one alert, and of each part of the price the day before it is due. No part is due after
 *    the start.
 * 3. In the free days you cancel by yourself, and nothing that the hosts do stands in the way.
 * 4. Whoever has paid for another day, or for a kit that no longer comes, has three days to take the money back.
 * 5. Once a kit may be on its way, the hosts decide about the money. They hear the day before that it has to go, and of
 *    each that is booked after that.
 * 6. A kit is for those who booked with it and gave an address, which they can put right until it may be on its way. It
 *    leaves the shop's shelf with their seat, as long as there is any.
 * 7. A seat that nobody has paid for is kept for a day, but for no more than half of the time that is left, and for whoever
 *    books at the door a quarter of an hour. What would end at night lasts until 8 am, or ends at 9 pm where the morning is
 *    too late for the next in line.
 * 8. A seat that is free again goes to the first who waits, unless the hall has become too small for those who have one.
 *    Whoever joins the line reads the price of the ticket that most guests have. Each kind is held for them once, but none
 *    that is free beside theirs; and meanwhile they can book one that is on sale.
 * 9. A paid ticket stays good after its guest has left the community. A free seat, or a place in line, goes to others,
 *    and is theirs again once they are back, if there is room.
 * 10. Whoever had set out for an event stays in its chat, whatever becomes of their ticket. So do the guests of one that
 *     is cancelled.
 * 11. Once a creator's account goes, nobody can pay for a ticket any more; free events go on with the team.
 * 12. A show with one kind of ticket numbers its seats. Where there are several, such as a front row, the ticket's name
 *     says where to sit.
 * 13. The recording is for its guests, and for members where nobody needed a ticket. On the day for which it is promised,
 *     the hosts are reminded.
 */

const noEvent = () => refuse(404, 'event.not_found', 'This event does not exist');

/** Drafts are the team's alone. */
export function eventBy(community: StoredCommunity, eventId: string, me: Person) {
  const event = eventsOf(community).find(({ id }) => id === eventId);
  if (!event || (event.status === 'draft' && !isStaff(community, me.id))) return noEvent();
  if (!isOpenTo(community, event, me.id)) refuse(403, 'group.not_member', 'Join the group to read it');
  return event;
}

/** The community of an event, for its members, and for guests who have left it since: their ticket stays good. */
export function guestSide(world: World, me: Person, path: { communityId: string; eventId: string }) {
  const community = communityBy(world, path.communityId);
  const event = eventsOf(community).find(({ id }) => id === path.eventId);
  return event && isGuest(event, me.id) && !isBanned(community, me.id)
    ? community
    : mySide(world, me, path.communityId);
}

export const ticketBy = (event: StoredEvent, ticketId: string) =>
  event.tickets.find(({ id }) => id === ticketId) ??
  refuse(404, 'ticket.not_found', 'This ticket does not exist');

on('GET /v1/communities/{communityId}/events', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const mine = listedEvents(community).filter((event) => isOpenTo(community, event, me.id));
  return { events: mine.map((event) => eventView(community, event, me)) };
});

on('GET /v1/communities/{communityId}/events/manage', ({ world, me, path }) => {
  const community = mustBeStaff(world, me, path.communityId);
  const all = eventsOf(community).toSorted(byStart);
  return { events: all.map((event) => eventView(community, event, me)) };
});

on('GET /v1/communities/{communityId}/events/{eventId}', ({ world, me, path }) => {
  const community = guestSide(world, me, path);
  return eventView(community, eventBy(community, path.eventId, me), me);
});

on('GET /v1/events/{eventId}/calendar.ics', ({ world, me, path }) => {
  const host = world.communities.find((each) => eventsOf(each).some(({ id }) => id === path.eventId));
  if (!host) return noEvent();
  const event = eventBy(guestSide(world, me, { communityId: host.id, ...path }), path.eventId, me);
  // Its link comes shortly before the start, and its address or what to bring may be corrected: its page knows.
  const url = `${WEB_URL}/community/${host.id}/events/${event.id}`;
  return calendarFile({ ...event, location: event.location || url, url });
});
