import { keptFor } from '../frame/keptFor';
import { hasCome, later } from '../frame/indiaDays';
import { DOOR_MS } from '../people/beforeStart';
import { isStaff, mayRead, membershipOf } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoEvent } from './demoEvent';
import { heldLive, mayWatch, sessionFor, whenWatched } from '../video/storedLive';
import { bookableUntil, isLiveTicket, type StoredEvent } from './StoredEvent';
import { demoEventList } from './demoEventList';

/** The one source of a community's events, with drafts and those that were cancelled. */
export const eventsOf = keptFor((community: StoredCommunity) =>
  (demoEventList[community.handle]?.() ?? []).map((told) => demoEvent(community, told)),
);

export const byStart = (a: { startsAt: string }, b: { startsAt: string }) =>
  a.startsAt.localeCompare(b.startsAt);

/** What members' lists show, by its start. */
export const listedEvents = (community: StoredCommunity) =>
  eventsOf(community)
    .filter(({ status, archived }) => !archived && (status === 'published' || status === 'completed'))
    .toSorted(byStart);

const liveRef = (eventId: string) => `event ${eventId}`;

/** Live in the app, free, and with room for everybody: members need no ticket to watch. */
export const watchesFree = (community: StoredCommunity, event: StoredEvent, personId: string) =>
  event.kind === 'online' &&
  event.delivery === 'live' &&
  !event.seats &&
  event.tiers.every(({ pricePaise, seats }) => pricePaise === 0 && !seats) &&
  !!membershipOf(community, personId) &&
  isOpenTo(community, event, personId);

heldLive.push((community) =>
  eventsOf(community)
    .filter(
      ({ kind, delivery, status }) => kind === 'online' && delivery === 'live' && status === 'published',
    )
    .map((event) => ({
      ref: liveRef(event.id),
      title: event.title,
      startsAt: event.startsAt,
      endsAt: event.endsAt,
      groupId: event.hostGroupId,
      runBy: () => true,
      tipsEnabled: !event.parentMustStay,
      opensTo: (personId) =>
        watchesFree(community, event, personId) ||
        event.tickets.some((ticket) => ticket.personId === personId && ticket.status === 'confirmed'),
    })),
);

// The door of what is held in the app. A guest who looks in while it is tried out has not come yet.
whenWatched.push((community, live, personId) => {
  for (const event of eventsOf(community))
    if (live.ref === liveRef(event.id) && hasCome(later(event.startsAt, -DOOR_MS)))
      for (const ticket of event.tickets)
        if (ticket.personId === personId && ticket.status === 'confirmed')
          ticket.checkedInAt ??= new Date().toISOString();
});

export const sessionOf = (community: StoredCommunity, { delivery, id }: StoredEvent) =>
  delivery === 'live' ? sessionFor(community, liveRef(id)) : undefined;

/** The host has ended it, maybe long before the planned end: nobody is to pay for it any more. */
export const isPlayed = (community: StoredCommunity, event: StoredEvent) =>
  sessionOf(community, event)?.status === 'ended';

/** Nobody gets a seat any more. */
export const isClosed = (community: StoredCommunity, event: StoredEvent) =>
  hasCome(bookableUntil(event)) || isPlayed(community, event);

/** The live session in which an event is held, for those who may watch it; none once it is over. */
export function liveOfEvent(community: StoredCommunity, event: StoredEvent, personId: string) {
  const session = sessionOf(community, event);
  return session && session.status !== 'ended' && mayWatch(community, session, personId) ? session : null;
}

export const isGuest = ({ tickets }: StoredEvent, personId: string) =>
  tickets.some((ticket) => ticket.personId === personId && isLiveTicket(ticket));

/** An event of one group is for those who are in that group, or hold a ticket. */
export function isOpenTo(community: StoredCommunity, event: StoredEvent, personId: string) {
  if (!event.hostGroupId || isStaff(community, personId) || isGuest(event, personId)) return true;
  return community.groups.some(
    (group) => group.id === event.hostGroupId && mayRead(community, group, personId),
  );
}
