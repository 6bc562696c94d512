import type { Reminder } from '@/contract/reminders';
import type { SquadPlayer } from '@/contract/tournaments';

import { sharesNumber } from '../calls/phoneConsent';
import { tiersOf } from '../events/eventView';
import { hoursOf } from '../events/StoredEvent';
import { eventsOf } from '../events/storedEvents';
import { guestLink } from '../events/tellGuests';
import { everySecond } from '../frame/everySecond';
import { DAY_MS, hasCome } from '../frame/indiaDays';
import { keptFor } from '../frame/keptFor';
import { asWritten, type Both } from '../frame/words';
import { beginsFor, DOOR_MS, isDue, knownSince, ringsAhead } from '../people/beforeStart';
import { begins, bookingCloses, closes } from '../frame/timeWords';
import { batchesOf, placesOf } from '../batches/storedBatches';
import { notify } from '../people/notifications';
import { beforeQuiet, type Hours, quietFor } from '../people/quietHours';
import { remindersOf } from '../people/reminders';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { playersIn, squadsIn } from '../tournaments/tournamentView';
import { liveSessionsOf, mayWatch } from '../video/storedLive';
import { personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { isListedFor, type Item, itemsIn } from './items';
import { pathIn, type Reader } from './Listing';

/** What a person was told of, as "event:id time": they hear of it again only once it has moved. */
const toldOf = keptFor((_person: Person) => new Set<string>());

/** Set when no ticket was on sale yet: these wait for the tickets, not for the start. */
const forTickets = new WeakSet<Reminder>();

const TICKETS: Both = { en: 'Tickets are on sale now', hi: 'टिकट मिलने लगे हैं' };

interface Alert {
  /** "event:id". */
  thing: string;
  title: string;
  /** What they are told of: a time, or the tickets. */
  about: string;
  body: Both;
  link: string;
}

function tell(world: World, { id: communityId }: StoredCommunity, person: Person, alert: Alert) {
  const { thing, title, about, body, link } = alert;
  const told = toldOf(person);
  if (told.has(`${thing} ${about}`)) return;
  told.add(`${thing} ${about}`);
  notify(world, person.id, {
    type: 'event.reminder',
    title: asWritten(title),
    body,
    link,
    communityId,
    until: about === 'tickets' ? null : about,
  });
}

/** Nobody gets a ticket any more. */
const isClosed = (community: StoredCommunity, eventId: string) =>
  eventsOf(community).some(
    (event) => event.id === eventId && tiersOf(event).every(({ state }) => state === 'ended'),
  );

/** The thing as its person sees it now. */
function comingOf(reader: Reader, items: () => Item[], { kind, targetId }: Reminder) {
  const { community, me } = reader;
  if (kind === 'live') {
    const live = liveSessionsOf(community).find(({ id }) => id === targetId);
    if (live?.status !== 'scheduled' || !mayWatch(community, live, me.id)) return null;
    return {
      // A guest of the event that is held here hears of it once.
      thing: live.ref?.replace(' ', ':') ?? `live:${live.id}`,
      title: live.title,
      startsAt: live.scheduledAt,
      closesAt: null,
      link: pathIn(reader, `live/${live.id}`),
    };
  }
  const card = items().find(({ card: each }) => each.kind === kind && each.id === targetId)?.card;
  if (!card) return null;
  const { key, title, startsAt, closesAt, bookBy, link, access } = card;
  const opens = card.community.joined && !access.group;
  // Once nobody can book or enter any more, it is too late to remind those without a ticket or a squad.
  if (kind === 'event' && !access.ticketId && isClosed(community, targetId)) return null;
  const entersBy = access.ticketId ? null : bookBy;
  return {
    thing: key,
    title,
    startsAt: entersBy ? null : startsAt,
    closesAt: entersBy ?? closesAt,
    link: opens ? link.app : `/whats-on/${encodeURIComponent(key)}`,
  };
}

const isOnSale = (community: StoredCommunity, eventId: string) =>
  eventsOf(community)
    .filter(({ id }) => id === eventId)
    .every((event) => tiersOf(event).some(({ state }) => state !== 'not_started'));

/** Whoever has a place in a batch is told of each of its classes, and a guest of their event. */
function hearsAnyway({ community, me }: Reader, thing: string) {
  const id = thing.slice(thing.indexOf(':') + 1);
  const isGuest = eventsOf(community).some(
    (event) =>
      event.id === id &&
      event.remindMembers &&
      event.tickets.some(({ personId, status }) => personId === me.id && status === 'confirmed'),
  );
  const hasPlace = batchesOf(community).some(
    (batch) =>
      (batch.id === id || batch.classes.some((each) => each.id === id)) &&
      placesOf(batch, me.id).some(({ status }) => status === 'active'),
  );
  return isGuest || hasPlace;
}

/** To apply, to book or to enter takes time: the last evening is too late, unless one asked no earlier. */
function closesSoon(closesAt: string, askedAt: string, quiet: Hours[]) {
  const dayBefore = beforeQuiet(Date.parse(closesAt) - DAY_MS, quiet);
  return isDue(closesAt, askedAt, quiet, Date.parse(askedAt) < dayBefore ? DAY_MS : undefined);
}

function remindOf(reader: Reader, items: () => Item[], reminder: Reminder) {
  const { kind, targetId, createdAt } = reminder;
  const { world, community, me } = reader;
  // Who waits for made-to-order work is told as soon as it can be ordered again.
  if (kind === 'style') return;
  if (kind === 'event' && !isOnSale(community, targetId)) {
    forTickets.add(reminder);
    return;
  }
  const coming = comingOf(reader, items, reminder);
  if (!coming) return;
  const { startsAt, closesAt, ...alert } = coming;
  if (hearsAnyway(reader, alert.thing)) return;
  const quiet = quietFor(world, community, me.id);
  const isTold = [...toldOf(me)].some((each) => each.startsWith(`${alert.thing} `));
  if (forTickets.has(reminder)) tell(world, community, me, { ...alert, about: 'tickets', body: TICKETS });
  else if (startsAt && isDue(startsAt, createdAt, quiet, kind === 'live' ? DOOR_MS : undefined))
    tell(world, community, me, { ...alert, about: startsAt, body: begins(startsAt) });
  else if (!startsAt && closesAt && closesSoon(closesAt, createdAt, quiet) && !isTold)
    // Whoever heard that it begins needs no more; a last day that was put off since is news.
    tell(world, community, me, {
      ...alert,
      thing: `end of ${alert.thing}`,
      about: closesAt,
      body: (kind === 'event' ? bookingCloses : closes)(closesAt),
    });
}

function remindGuests(world: World, community: StoredCommunity) {
  for (const event of eventsOf(community)) {
    const { id, title, status, remindMembers, tickets } = event;
    if (status !== 'published' || !remindMembers) continue;
    // Nobody is there from the day before.
    const times = event.kind === 'online' ? hoursOf(event) : [event];
    const startsAt = times.find((each) => !hasCome(each.startsAt))?.startsAt ?? event.startsAt;
    const isByPhone = event.kind === 'online' && event.delivery === 'phone';
    for (const ticket of tickets) {
      const lacksNumber = isByPhone && !sharesNumber(community, ticket.id);
      const guest = world.people.find((person) => person.id === ticket.personId);
      if (!guest || ticket.status !== 'confirmed') continue;
      const since = knownSince(event, ticket.createdAt);
      if (isDue(startsAt, since, quietFor(world, community, guest.id), ringsAhead(event)))
        tell(world, community, guest, {
          thing: `event:${id}`,
          title,
          about: startsAt,
          body: beginsFor(startsAt, lacksNumber),
          link: guestLink(world, event, ticket, lacksNumber),
        });
    }
  }
}

const inSince = keptFor((_player: SquadPlayer) => new Date().toISOString());

/** Whoever is late for a cup has lost it. */
function remindPlayers(world: World, community: StoredCommunity) {
  for (const cup of tournamentsOf(community)) {
    const { id, title, startsAt, status } = cup;
    if (status === 'completed' || status === 'cancelled') continue;
    const players = squadsIn(community, cup).flatMap((squad) => playersIn(community, squad));
    for (const player of players) {
      const { personId } = community.members.find((member) => member.id === player.membershipId)!;
      if (!isDue(startsAt, inSince(player), quietFor(world, community, personId))) continue;
      const person = personBy(world, personId);
      tell(world, community, person, {
        thing: `tournament:${id}`,
        title,
        about: startsAt,
        body: begins(startsAt),
        link: `/community/${community.id}/tournaments/${id}`,
      });
    }
  }
}

// A reminder stays after its alert: the plan lists it until the thing is over.
everySecond((world) => {
  for (const community of world.communities) {
    remindGuests(world, community);
    remindPlayers(world, community);
  }
  for (const person of world.people)
    for (const [communityId, reminders] of Map.groupBy(remindersOf(person), (each) => each.communityId)) {
      const community = world.communities.find(({ id }) => id === communityId);
      if (!community || !isListedFor(community, person)) continue;
      const reader = { world, community, me: person };
      let read: Item[] | undefined;
      const items = () => (read ??= itemsIn(reader));
      for (const reminder of reminders) remindOf(reader, items, reminder);
    }
});
