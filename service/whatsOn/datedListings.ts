/*
 * Turns a community's events, live sessions, tournaments, challenges, giveaways and tests into
 * listings for one reader. The lists take the same Reader, drop what is over or not open to that
 * reader, and map the rest to the shape that cards are made from. Where the choice depends on the
 * reader's own part in something, as with squads and challenges, the view for that reader is built
 * before the filter runs. Events take the longest way: one that is still to come may yet give no
 * listing, because booking has ended or no way in can be shown.
 */
import { dayGap } from '@/contract/agreed/indiaDates';
import type { Event } from '@/contract/event';
import { challengesOf } from '../challenges/storedChallenges';
import { challengeView } from '../challenges/challengeView';
import { eventView, needsKit } from '../events/eventView';
import { bookableUntil, hasEnded, holdsSeat, hoursOf, isAway, type StoredEvent } from '../events/StoredEvent';
import { isOpenTo, isPlayed, listedEvents } from '../events/storedEvents';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { hasCome } from '../frame/indiaDays';
import { testsOf } from '../tests/storedTests';
import { rankedAttempts } from '../tests/testView';
import { isEnterable } from '../tournaments/tournaments';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { tournamentView } from '../tournaments/tournamentView';
import { isLiveOver, liveSessionsOf, mayWatch } from '../video/storedLive';
import { playsIn } from './days';
import {
  crowdOf,
  isOpenGroup,
  type Listing,
  ONLINE,
  pathIn,
  placeOf,
  placeOfCup,
  type Reader,
} from './Listing';

/**
 * Workshops appear as meetups, and online events share the subKind of live sessions.
 */
const SUB_KINDS = {
  online: 'live',
  meetup: 'meetup',
  workshop: 'meetup',
  show: 'show',
  trip: 'trip',
  camp: 'camp',
} as const;

/**
 * Both the first and the last day count, hence the added 1: a trip that ends two days after it
 * starts lasts 3 days. What isAway rejects counts as 1, even if it runs past midnight.
 */
const daysOf = (event: StoredEvent) =>
  isAway(event) ? dayGap(event.endsAt, Date.parse(event.startsAt)) + 1 : 1;

/** On each day; trips of several days are told in days. */
export function minutesOf(event: StoredEvent) {
  // The first entry stands for the length of every day, so hoursOf has to give at least one.
  const { startsAt, endsAt } = hoursOf(event)[0]!;
  return daysOf(event) > 1 ? null : Math.round((Date.parse(endsAt) - Date.parse(startsAt)) / 60_000);
}

/**
 * The shipping day counts to its end in India: 23:59 there becomes 18:29 UTC on the same date.
 * Without a day the empty value passes through, and callers test for that.
 */
const kitsGoBy = ({ kitShipBy }: Pick<Event, 'kitShipBy'>) =>
  kitShipBy && new Date(`${kitShipBy}T23:59:00+05:30`).toISOString();

/** Until when everybody who books now can cancel for free: with a kit, no longer than until that may be on its way. */
function freeUntil(event: Event) {
  const { myTicket, refundUntil, tiers } = event;
  // Only a tier that can be bought now, with its kit still open, can shorten the time for somebody
  // who books now.
  const hasKits = tiers.some(({ kit, kitClosed, state }) => kit && !kitClosed && state === 'on_sale');
  // Whoever holds a ticket already keeps the event's own refundUntil; the kit limit is for new
  // bookings.
  const goBy = !myTicket && hasKits && kitsGoBy(event);
  // The times are compared as text, which needs both in the same ISO form. The earlier one wins,
  // and an event without refundUntil does not gain one from its kits.
  return goBy && refundUntil && goBy < refundUntil ? goBy : refundUntil;
}

/**
 * Six days ahead is the furthest that a weekday names one day only; at seven it would be today's
 * name again.
 */
const BOOK_BY_DAYS = 6;

/** When the last ticket on sale goes. Cards name the weekday alone, so a later one is not told yet. */
function bookByOf(event: Pick<Event, 'startsAt' | 'kitShipBy' | 'tiers'>) {
  const { startsAt, tiers } = event;
  const goBy = kitsGoBy(event);
  // Tiers not on sale add nothing. With none on sale the list is empty, last is undefined and the
  // result null.
  const ends = tiers.flatMap((tier) => {
    if (tier.state !== 'on_sale') return [];
    // A tier without its own end sells until the event starts, and one with a kit stops earlier if
    // the kits go first.
    const ownEnd = tier.salesEndAt ?? startsAt;
    return needsKit(tier) && goBy && goBy < ownEnd ? goBy : ownEnd;
  });
  const last = ends.toSorted((a, b) => Date.parse(a) - Date.parse(b)).at(-1);
  // Tiers ending on Tuesday and Thursday before a Saturday event give Thursday. Add one that sells
  // until the start, and the last end is the start itself, so there is no earlier limit to tell
  // and the result is null.
  return last && Date.parse(last) < Date.parse(startsAt) && dayGap(last) <= BOOK_BY_DAYS ? last : null;
}

/** The way through the group that hosts an event. Groups that are not listed keep their events to themselves. */
function throughGroup(reader: Reader, event: StoredEvent, pricePaise: number): Partial<Listing> | null {
  const group = reader.community.groups.find(({ id }) => id === event.hostGroupId);
  // This also covers an event without a host group, or whose group is not found. On null,
  // eventListing drops the event.
  if (!group?.access.listedOnProfile) return null;
  const { id, name, joinMode, price, productId } = group;
  // The total is what a newcomer pays for both: a ticket of 20000 paise through a group of 9900
  // makes 29900. A group without a price adds 0.
  return {
    path: joinMode === 'payment' && productId ? `/buy/${productId}` : pathIn(reader, `groups/${id}/about`),
    access: {
      group: { name, joinMode, pricePaise: price?.pricePaise ?? null, interval: price?.interval ?? null },
      totalPaise: pricePaise + (price?.pricePaise ?? 0),
      free: false,
    },
  };
}

/**
 * Gives one listing or an empty list, so that the flatMap in events drops what this reader should
 * not find.
 */
function eventListing(reader: Reader, stored: StoredEvent): Listing[] {
  const { community, me } = reader;
  const event = eventView(community, stored, me);
  const { id, title, kind, startsAt, seats, seatsLeft, tiers, myTicket, fromPricePaise } = event;
  const isOpen = !hasCome(bookableUntil(stored));
  // Only a guest has use for what can no longer be joined.
  if (!isOpen && myTicket?.status !== 'confirmed') return [];
  // A sold-out tier still counts while the waitlist is on, because there is something to join;
  // otherwise the card offers only a view.
  const isSold = tiers.some(
    ({ state }) => state === 'on_sale' || (state === 'sold_out' && event.waitlistEnabled),
  );
  // An empty object changes nothing in the listing below, while null means that neither the event
  // nor its group lets this reader in.
  const way = isOpenTo(community, stored, me.id) ? {} : throughGroup(reader, stored, fromPricePaise);
  if (!way) return [];
  const isTrip = isAway(stored);
  const until = freeUntil(event);
  const days = daysOf(stored);
  // Ended events are filtered out before this, so having started is enough. A trip of several days
  // is not marked live while it runs.
  const live = hasCome(startsAt) && days === 1;
  // The last seat may be the one that is held for them.
  const showsSeats =
    !!seats && (seatsLeft === 0 ? myTicket?.status !== 'pending' : event.showSeatsLeft !== false);
  // With the limit known, the number who come would tell the count that the creator hid.
  const count = seats && !showsSeats ? null : crowdOf(stored.tickets.filter(holdsSeat).length, 'going');
  // The spread of way has to stay last: for a reader who must join the group first, its path and
  // access replace the direct ones.
  return [
    {
      kind: 'event',
      id,
      title,
      startsAt,
      live,
      count,
      type: isTrip ? 'trips' : 'events',
      subKind: SUB_KINDS[kind],
      imageKey: event.coverAssetId,
      endsAt: stored.endsAt,
      days: days > 1 ? days : null,
      durationMinutes: minutesOf(stored),
      bookBy: myTicket?.status === 'confirmed' ? null : bookByOf(event),
      where: kind === 'online' ? ONLINE : placeOf(reader, event.location, isTrip),
      pricePaise: fromPricePaise,
      seats: showsSeats ? { unit: 'seats', left: seatsLeft ?? 0, capacity: seats } : null,
      cta: isOpen && isSold ? 'book' : 'view',
      path: pathIn(reader, `events/${id}`),
      shareSlug: stored.hostGroupId ? undefined : 'event',
      access: myTicket?.status === 'confirmed' ? { ticketId: myTicket.id } : {},
      detail: {
        description: event.description,
        includes: event.included,
        itinerary: event.itinerary,
        refund: fromPricePaise && !hasCome(until) ? { until, hours: null } : null,
      },
      ...way,
    },
  ];
}

/**
 * Filters the stored events first, so views are built only for those still to come.
 */
export const events = (reader: Reader) =>
  listedEvents(reader.community)
    .filter((event) => !hasEnded(event) && !isPlayed(reader.community, event))
    .flatMap((event) => eventListing(reader, event));

/** Without a crowd: nobody counts who watches. */
export const liveSessions = (reader: Reader) =>
  liveSessionsOf(reader.community)
    .filter(
      (session) =>
        !isLiveOver(session) &&
        !session.ref &&
        (!session.groupId || mayWatch(reader.community, session, reader.me.id)),
    )
    .map(({ id, title, status, startedAt, scheduledAt, groupId }): Listing => ({
      kind: 'live',
      id,
      title,
      type: 'events',
      subKind: 'live',
      startsAt: startedAt ?? scheduledAt,
      live: status === 'live',
      cta: 'join',
      path: pathIn(reader, `live/${id}`),
      shareSlug: groupId ? undefined : 'live',
    }));

/**
 * A reader with a squad keeps seeing the cup after entry has closed, as long as playsIn holds;
 * others see it only while it can be entered. The view comes before the filter because mySquad is
 * known only from it.
 */
export const tournaments = (reader: Reader) =>
  tournamentsOf(reader.community)
    .map((stored) => tournamentView(reader.world, reader.community, stored, reader.me))
    .filter((cup) => (cup.mySquad ? playsIn(cup) : isEnterable(cup)))
    .map((cup): Listing => {
      const {
        id,
        title,
        game,
        startsAt,
        status,
        prizes,
        spotsLeft,
        maxSquads,
        mySquad,
        entryFeePaise,
        registrationClosesAt,
        details,
        format,
      } = cup;
      // Prizes "Trophy" and "Cap" read "Trophy · Cap"; with no prizes the join is empty and
      // becomes null. The squad's id serves as the ticket.
      return {
        kind: 'tournament',
        id,
        title,
        startsAt,
        type: 'contests',
        subKind: 'tournament',
        subtitle: game,
        live: status === 'live',
        where: placeOfCup(cup),
        pricePaise: entryFeePaise,
        price: { unit: format === 'solo' ? null : 'per_squad' },
        seats: { unit: 'squads', left: spotsLeft, capacity: maxSquads },
        bookBy: registrationClosesAt,
        prize: prizes.map(({ prize }) => prize).join(' · ') || null,
        cta: 'register',
        path: pathIn(reader, `tournaments/${id}`),
        shareSlug: 'tournament',
        access: mySquad ? { ticketId: mySquad.id } : {},
        detail: { description: details },
      };
    });

/**
 * An id that matches no group gives false, so what belonged to such a group is not listed.
 */
const isInOpenGroup = (reader: Reader, groupId: string) =>
  reader.community.groups.some((group) => group.id === groupId && isOpenGroup(reader, group));

/**
 * People already in the group see its challenge even if the group is not open to others.
 */
export const challenges = (reader: Reader) =>
  challengesOf(reader.community)
    .map((stored) => challengeView(reader.world, reader.community, stored, reader.me))
    .filter(
      ({ status, endsAt, groupId, me }) =>
        status === 'published' && !hasCome(endsAt) && (me.inGroup || isInOpenGroup(reader, groupId)),
    )
    .map((challenge): Listing => {
      const { id, title, runStartsAt, endsAt, days, participants, signedUp, checkin, me } = challenge;
      // Until the run starts the count is of sign-ups, afterwards of participants. The challenge's
      // own id stands as the ticket for both joined and signed-up readers.
      return {
        kind: 'challenge',
        id,
        title,
        imageKey: challenge.coverAssetId,
        startsAt: runStartsAt,
        endsAt,
        days,
        type: 'contests',
        subKind: 'challenge',
        count: crowdOf(hasCome(runStartsAt) ? participants : signedUp, 'joined'),
        facts: { checkin, dailyTask: challenge.todayTemplate?.title ?? null },
        cta: 'join',
        path: pathIn(reader, `growth/challenges/${id}`),
        shareSlug: 'challenge',
        access: me.joined || me.signedUp ? { ticketId: id } : {},
        detail: { description: challenge.details },
      };
    });

/**
 * There is no start time here, so days.ts places a giveaway by closesAt. Entries are looked up by
 * person id, which also tells whether the reader has entered.
 */
export const giveaways = (reader: Reader) =>
  giveawaysOf(reader.community)
    .filter(({ status, endsAt }) => status === 'open' && !hasCome(endsAt))
    .filter(({ groupId }) => isInOpenGroup(reader, groupId))
    .map(({ id, title, prize, details, endsAt, imageKey, entries }): Listing => ({
      kind: 'giveaway',
      id,
      title,
      prize,
      imageKey,
      closesAt: endsAt,
      type: 'contests',
      subKind: 'giveaway',
      count: crowdOf(entries.size, 'entered'),
      cta: 'join',
      path: pathIn(reader, `growth/giveaways/${id}`),
      shareSlug: 'giveaway',
      access: entries.has(reader.me.id) ? { ticketId: id } : {},
      detail: { description: details },
    }));

/**
 * Tests that belong to a series product are left out. Once a test has opened, startsAt is null, so
 * it is placed by when it closes: opened yesterday and closing tomorrow, it stands under tomorrow.
 * A durationS of 5400 becomes 90 minutes.
 */
export const tests = (reader: Reader) =>
  testsOf(reader.community)
    .filter(
      ({ publishedAt, closesAt, seriesProductId }) => publishedAt && !hasCome(closesAt) && !seriesProductId,
    )
    .filter(({ groupId }) => !groupId || isInOpenGroup(reader, groupId))
    .map((test) => ({ ...test, people: rankedAttempts(reader.community, test).length }))
    .map(({ id, kind, title, opensAt, closesAt, durationS, people, groupId }): Listing => ({
      kind: 'test',
      id,
      title,
      closesAt,
      type: 'contests',
      subKind: kind === 'daily_quiz' ? 'quiz' : 'mock_test',
      startsAt: hasCome(opensAt) ? null : opensAt,
      durationMinutes: Math.round(durationS / 60),
      count: crowdOf(people, 'entered'),
      cta: 'join',
      path: pathIn(reader, `tests/${id}`),
      membersOnly: groupId !== null,
    }));
