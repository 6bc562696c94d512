import { dayGap, indiaDate } from '@/contract/agreed/indiaDates';
import { CALL_LATE_MS } from '@/contract/agreed/waits';
import type { WhatsOnPlanItem } from '@/contract/whatsOn';

import { bookingsOf, callSetupOf } from '../calls/storedCalls';
import { beginsOn, learnerAccess } from '../courses/courseView';
import { coursesOf } from '../courses/storedCourses';
import { weeklyCalls } from '../courses/weeklyCall';
import { ticketView, waitsForRefund } from '../events/eventView';
import { hoursOf, isAway, isLiveTicket } from '../events/StoredEvent';
import { eventsOf, sessionOf } from '../events/storedEvents';
import { guestLink } from '../events/tellGuests';
import { on } from '../frame/on';
import { batchRow, feeView, isHeld } from '../batches/batchView';
import {
  batchesOf,
  comesTo,
  hasSeat,
  placesOf,
  type StoredBatch,
  type StoredPlace,
} from '../batches/storedBatches';
import { DAY_MS, daysSince, hasCome, later } from '../frame/indiaDays';
import { isDayDone, isOut, runView } from '../programs/programView';
import { programsOf } from '../programs/storedPrograms';
import { followersOf } from '../programs/tellFollowers';
import { testsOf } from '../tests/storedTests';
import { waitingFor } from '../tests/tellOfTests';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { tournamentView } from '../tournaments/tournamentView';
import { minutesOf } from './datedListings';
import { byDay, inOrder, playsIn, timeOf } from './days';
import { hostsOf, isListedFor, itemsIn } from './items';
import { ONLINE, pathIn, placeOf, placeOfCup, type Reader } from './Listing';

type Entry = Omit<WhatsOnPlanItem, 'key' | 'community' | 'creator'> & { key?: string };

const statusAt = (endsAt: string) => (hasCome(endsAt) ? 'done' : 'booked');

/** What is held live and runs over is on, and nobody knows for how long. */
const goesOn = (endsAt: string) => (hasCome(endsAt) ? later(new Date().toISOString(), CALL_LATE_MS) : endsAt);

const tickets = (reader: Reader) =>
  eventsOf(reader.community).flatMap((event): Entry[] => {
    const { id, title, status, kind, location } = event;
    const ticket = event.tickets.findLast((each) => each.personId === reader.me.id && isLiveTicket(each));
    if (!ticket || status === 'cancelled') return [];
    const isBooked = ticket.status === 'confirmed';
    if (!isBooked && hasCome(event.startsAt)) return [];
    const days = hoursOf(event);
    const { startsAt, endsAt } = days.find((day) => !hasCome(day.endsAt)) ?? days.at(-1)!;
    const { nextDue } = ticketView(event, ticket);
    const live = sessionOf(reader.community, event)?.status;
    const isOver = live === 'ended' || (live !== 'live' && hasCome(endsAt));
    const unpaid = ticket.status === 'pending' ? 'to_pay' : 'waitlisted';
    return [
      {
        kind: 'event',
        id,
        title,
        startsAt,
        endsAt: isOver ? endsAt : goesOn(endsAt),
        status: isBooked ? (isOver ? 'done' : 'booked') : unpaid,
        // Of several days, that of one would read as the whole.
        durationMinutes: days.length > 1 ? null : minutesOf(event),
        where: kind === 'online' ? ONLINE : placeOf(reader, location, isAway(event)),
        note: nextDue && !waitsForRefund(event, ticket) ? { dueOn: nextDue.dueAt } : null,
        link: { app: guestLink(reader.world, event, ticket, false) },
      },
    ];
  });

const bookedCalls = (reader: Reader) =>
  bookingsOf(reader.community)
    .filter(({ personId, status }) => personId === reader.me.id && status === 'confirmed')
    .map(({ id, typeId, startsAt, endsAt }): Entry => {
      const type = callSetupOf(reader.community).types.find((each) => each.id === typeId);
      return {
        kind: 'booking',
        id,
        startsAt,
        endsAt,
        title: type?.title ?? reader.community.name,
        status: statusAt(endsAt),
        durationMinutes: type?.durationMinutes ?? null,
        where: ONLINE,
        note: null,
        link: { app: pathIn(reader, `events/bookings/${id}`) },
      };
    });

/** Until when to pay what is due, so that the place stays. */
const payFeeBy = ({ community }: Reader, batch: StoredBatch, mine: StoredPlace[]) =>
  mine
    .flatMap((place) => place.fees.map((fee) => feeView(community, batch, place, fee)))
    .flatMap(({ overdue, lapsesAt, pausesAt }) => (overdue && (lapsesAt ?? pausesAt)) || [])
    .toSorted()[0];

/** The next class of each batch in which I have a place, after those that were held today. */
const classes = (reader: Reader) =>
  batchesOf(reader.community).flatMap((batch): Entry[] => {
    const { community, me } = reader;
    const mine = placesOf(batch, me.id).filter(hasSeat);
    if (!mine.length) return [];
    const { id, name, nextSession } = batchRow({
      community,
      batch,
      mine,
      canManage: false,
      isIn: true,
    });
    const held = batch.classes.filter(
      (each) =>
        !each.draft &&
        !each.cancelledAt &&
        isHeld({ community, batch }, each) &&
        dayGap(each.endsAt) === 0 &&
        mine.some((place) => (place.since ?? '') < each.endsAt && comesTo(batch, place, each)),
    );
    const next = batch.classes.filter((each) => each.id === nextSession?.id);
    const dueOn = payFeeBy(reader, batch, mine);
    // One class may be held online, or somewhere else than the others.
    return [...held, ...next].map((each) => {
      const { startsAt, endsAt, location } = each;
      const isPaid = mine.some((place) => comesTo(batch, place, each));
      const isOver = held.includes(each);
      return {
        ...(isOver && { key: `batch:${id}:${each.id}` }),
        kind: 'batch',
        id,
        title: name,
        startsAt,
        endsAt: isOver ? endsAt : goesOn(endsAt),
        status: !isPaid ? 'to_pay' : isOver ? 'done' : 'booked',
        durationMinutes: Math.round((Date.parse(endsAt) - Date.parse(startsAt)) / 60_000),
        where: location ? placeOf(reader, location) : ONLINE,
        note: dueOn && !isOver ? { dueOn } : null,
        link: { app: pathIn(reader, `batches/${id}`) },
      };
    });
  });

/** Nobody plans how long the weekly call of a course takes. */
const afterCall = (start: string) => later(start, 3_600_000);

/** The next weekly call of each course that I have. */
const courseCalls = (reader: Reader) =>
  coursesOf(reader.community).flatMap((course): Entry[] => {
    const { id, title, status, students, liveCall } = course;
    const { level, expiresAt } = learnerAccess(course, reader.me.id);
    const begins = beginsOn(course, students.get(reader.me.id));
    const startsAt = weeklyCalls(liveCall, 8, begins).find((start) => !hasCome(afterCall(start)));
    const isMine = status !== 'archived' && students.has(reader.me.id) && level === 'full';
    if (!isMine || !startsAt || (expiresAt && expiresAt <= startsAt)) return [];
    return [
      {
        kind: 'course',
        id,
        title,
        startsAt,
        endsAt: afterCall(startsAt),
        status: 'booked',
        durationMinutes: null,
        where: ONLINE,
        note: null,
        link: { app: pathIn(reader, `courses/${id}`) },
      },
    ];
  });

/** The tests that are held on one day, which I have bought or my class writes, and have yet to begin or am taking. */
const tests = (reader: Reader) =>
  testsOf(reader.community).flatMap((test): Entry[] => {
    const { id, title, publishedAt, opensAt, closesAt, durationS } = test;
    if (!publishedAt || !opensAt || !closesAt || hasCome(closesAt)) return [];
    const isShort = closesAt <= later(opensAt, DAY_MS);
    const isTaking = test.attempts.some(
      ({ personId, practice, submittedAt }) => personId === reader.me.id && !practice && !submittedAt,
    );
    const isWaiting = waitingFor(reader.community, test).some(([who]) => who === reader.me.id);
    if (!isShort || !(isTaking || isWaiting)) return [];
    return [
      {
        kind: 'test',
        id,
        title,
        startsAt: opensAt,
        endsAt: closesAt,
        status: 'booked',
        durationMinutes: Math.round(durationS / 60),
        where: ONLINE,
        note: null,
        link: { app: pathIn(reader, `tests/${id}`) },
      },
    ];
  });

/** The tournaments that my squad is in. */
const tournaments = (reader: Reader) =>
  tournamentsOf(reader.community)
    .map((stored) => tournamentView(reader.world, reader.community, stored, reader.me))
    .filter(playsIn)
    .map(({ id, title, startsAt, ...cup }): Entry => ({
      kind: 'tournament',
      id,
      title,
      startsAt,
      endsAt: null,
      status: 'booked',
      durationMinutes: null,
      where: placeOfCup(cup),
      note: null,
      link: { app: pathIn(reader, `tournaments/${id}`) },
    }));

/** What each program that I follow has for today. A day of rest asks for nothing. */
const programDays = (reader: Reader) =>
  programsOf(reader.community).flatMap((program): Entry[] => {
    const { community, me } = reader;
    const { id, title, publishedAt, dayList } = program;
    const run = followersOf(community, program).find(({ personId }) => personId === me.id)?.run;
    const today = dayList[run ? daysSince(run.startedOn) : -1];
    if (!run || !publishedAt || !today?.items.length || !isOut(program, today)) return [];
    if (runView(program, run).completedAt) return [];
    return [
      {
        kind: 'program',
        id,
        title: today.title ? `${title}: ${today.title}` : title,
        startsAt: new Date(`${indiaDate()}T00:00:00+05:30`).toISOString(),
        allDay: true,
        endsAt: null,
        status: isDayDone(program, today, run) ? 'done' : 'booked',
        durationMinutes: null,
        where: { mode: 'in_person', city: null, venue: null },
        note: null,
        link: { app: pathIn(reader, `programs/${id}`) },
      },
    ];
  });

/** Who is outside the community, or outside the item's group, is led to its page in what's on. */
const reminders = (reader: Reader) =>
  itemsIn(reader).flatMap(({ card }): Entry[] => {
    const { key, kind, id, title, endsAt, durationMinutes, where } = card;
    const startsAt = timeOf(card);
    if (!card.reminded || !startsAt || (kind === 'event' && card.access.ticketId)) return [];
    const app =
      card.community.joined && !card.access.group ? card.link.app : `/whats-on/${encodeURIComponent(key)}`;
    return [
      {
        kind,
        id,
        title,
        startsAt,
        endsAt,
        durationMinutes,
        where,
        status: 'reminder',
        note: null,
        link: { app },
      },
    ];
  });

// What is over stays until its day is.
on('GET /v1/me/whats-on-plan', ({ world, me }) => {
  const items = world.communities.flatMap((each) => {
    const reader = { world, community: each, me };
    const {
      creator,
      community: { id, name, theme, avatarKey },
    } = hostsOf(reader);
    const mine = [tickets, bookedCalls, classes, courseCalls, tests, tournaments, programDays].flatMap(
      (entriesOf) => entriesOf(reader),
    );
    const isMine = ({ kind, id: of }: Entry) => mine.some((entry) => entry.kind === kind && entry.id === of);
    const wished = isListedFor(each, me) ? reminders(reader).filter((entry) => !isMine(entry)) : [];
    return [...mine, ...wished]
      .filter(({ status, startsAt, endsAt }) => status !== 'done' || dayGap(endsAt ?? startsAt) >= 0)
      .map((entry): WhatsOnPlanItem => ({
        key: `${entry.kind}:${entry.id}`,
        ...entry,
        community: { id, name, theme, avatarKey },
        creator: { name: creator.name, avatarKey: creator.avatarKey },
      }));
  });
  return { total: items.length, groups: byDay(inOrder(items)) };
});
