import { indiaDate } from '@/contract/agreed/indiaDates';
import type { AttendanceSource } from '@/contract/batches';
import type { RefusalCode } from '@/contract/refusals';
import { CALL_LATE_MS } from '@/contract/agreed/waits';
import { checkText } from '../frame/checkField';
import { everySecond } from '../frame/everySecond';
import { on } from '../frame/on';
import { refuse, refuseFields } from '../frame/Refusal';
import { replyFile } from '../frame/Reply';
import { dayAndClock } from '../frame/timeWords';
import { whenWatched } from '../video/storedLive';
import { personBy } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { hasCome, later } from '../frame/indiaDays';
import { WEB_URL } from '../frame/webUrl';
import { personIn } from '../world/personIn';
import {
  batchBy,
  batchesSeenBy,
  batchRow,
  batchView,
  classesSeen,
  classView,
  doorsOpenAt,
  feeView,
  isHeld,
  managedBatch,
  placeView,
  type SeenBatch,
} from './batchView';
import { canTakeOut } from './fees';
import { hasEnded, isOverOn } from './months';
import { tellTeam } from './places';
import {
  batchesOf,
  comesTo,
  hasSeat,
  hasNeverBegun,
  isAsking,
  isWatchable,
  keepsLink,
  liveOf,
  liveRef,
  placesOf,
  type StoredBatch,
  type StoredClass,
} from './storedBatches';

/*
 * Classes; what they cost stands at the head of `fees.ts`:
 *
 * 1. Each child has a place of their own, also with one account for all of them.
 * 2. Whoever opens a class for their children marks those present who were not said to miss it.
 * 3. A parent who takes back the consent takes along the child's work, and what was said about the child, also after the
 *    child has left, and from outside the community.
 * 4. Whoever gives up a place leaves the work that was handed in.
 * 5. When classes move, or go on after a break, their members hear once, and read when the next one is. Those that are
 *    planned keep their weekday: of other ones members hear from which day on they hold.
 * 6. Whoever waits for a seat in a class of one day hears when it is called off.
 * 7. What is set for the chat of a class is its homework, too.
 * 8. A class that was held stays in its members' plan until the day is over.
 * 9. The team hears when somebody who was put out still has the link.
 * 10. Whoever loses the line can come back for half an hour after the planned end, or until the next class begins.
 *     One that its teacher has ended is over, and the next one takes its place.
 * 11. A calendar leads to the page of the class, which knows its link as it is then.
 * 12. Whoever runs a class hears who will miss it, or comes after all, and who gives up their place.
 * 13. Whoever did not come to a class that was held live, and in no room, is absent, until somebody of the team says
 *     otherwise. Nobody has missed one that its teacher never began, or that was over before half of its time.
 * 14. A number that was shared for lessons by phone is hidden again on the day after the last one: a line may drop.
 */

const gone = (code: RefusalCode) => refuse(404, code, 'This is no longer there');

function classBy(
  world: World,
  me: Person,
  path: { communityId: string; batchId: string; sessionId: string },
) {
  const seen = batchBy(world, me, path);
  return {
    seen,
    session: classesSeen(seen).find(({ id }) => id === path.sessionId) ?? gone('batch.session_not_found'),
  };
}

function mustBeIn({ isIn, mine }: SeenBatch) {
  if (isIn) return;
  if (mine.some(hasSeat)) refuse(403, 'batch.paused', 'Pay the open fee to come back');
  refuse(403, 'batch.not_in', 'Only those in the batch can open this');
}

function markPresent(batch: StoredBatch, session: StoredClass, who: string, source: AttendanceSource) {
  const { marks } = session;
  const theirs = placesOf(batch, who).filter((place) => comesTo(batch, place, session));
  // A child who was said to miss it stays away when another one comes.
  const coming = theirs.filter(({ placeId }) => marks.get(placeId)?.source !== 'member');
  // What the creator marked by hand stays.
  for (const { placeId } of coming.length > 0 ? coming : theirs)
    if (marks.get(placeId)?.source !== 'creator') marks.set(placeId, { mark: 'present', source });
}

everySecond((world) => {
  for (const community of world.communities)
    for (const batch of batchesOf(community))
      for (const session of batch.classes) {
        const { delivery, location, startsAt, endsAt, cancelledAt, marks } = session;
        // Nobody gets into a live class past the app, but some have a room, too. Whoever pays only days later could not
        // have come.
        if (delivery !== 'live' || location || cancelledAt || hasCome(later(endsAt, CALL_LATE_MS))) continue;
        const half = later(startsAt, (Date.parse(endsAt) - Date.parse(startsAt)) / 2);
        if (!hasCome(half)) session.isCutShort = hasCome(startsAt) && isHeld({ community, batch }, session);
        else if (liveOf(community, session)?.status === 'scheduled') session.isCutShort = true;
        if (!hasCome(endsAt) || session.isCutShort) continue;
        if (![...marks.values()].some(({ source }) => source === 'live_join')) continue;
        for (const place of batch.places)
          if (!marks.has(place.placeId) && (place.since ?? '') < startsAt && comesTo(batch, place, session))
            marks.set(place.placeId, { mark: 'absent', source: 'live_join' });
      }
});

const heldClasses = (seen: SeenBatch) =>
  classesSeen(seen).filter(({ startsAt, cancelledAt }) => !cancelledAt && hasCome(startsAt));

/** After some years most of a teacher's batches are over: those come last. */
on('GET /v1/communities/{communityId}/batches', ({ world, me, path }) => ({
  batches: batchesSeenBy(world, me, path.communityId)
    .toSorted((a, b) => Number(hasEnded(a.batch)) - Number(hasEnded(b.batch)))
    .map(batchRow),
}));

on('GET /v1/communities/{communityId}/batches/{batchId}', ({ world, me, path }) =>
  batchView(world, batchBy(world, me, path), me),
);

on('GET /v1/communities/{communityId}/batches/{batchId}/sessions', ({ world, me, path, query }) => {
  const seen = batchBy(world, me, path);
  const { when = 'upcoming', limit } = query;
  const wanted = classesSeen(seen).filter(
    (session) => when === 'all' || isHeld(seen, session) === (when === 'past'),
  );
  const inOrder = when === 'past' ? wanted.toReversed() : wanted;
  return { sessions: inOrder.slice(0, Number(limit) || 30).map((session) => classView(seen, session)) };
});

on(
  'POST /v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/open',
  ({ world, me, path }) => {
    const { seen, session } = classBy(world, me, path);
    const { canJoin, isTryOut } = classView(seen, session);
    if (!isTryOut) mustBeIn(seen);
    if (!canJoin) refuse(409, 'batch.not_open', 'This class cannot be joined now');
    const { meetingUrl } = session;
    const live = liveOf(seen.community, session);
    // Nobody gets into a class by a link that is missing.
    if (session.delivery === 'link' && !meetingUrl) return {};
    // Whoever waits for the teacher is there once it begins.
    if (!hasCome(session.endsAt) && live?.status !== 'scheduled')
      markPresent(seen.batch, session, me.id, live ? 'live_join' : 'link_open');
    return live ? { liveSessionId: live.id } : { meetingUrl: meetingUrl ?? undefined };
  },
);

// Most come by the alert that it is live, not by the page of their class. Before the doors open it is only tried out, and
// some teachers forget to end it.
whenWatched.push((community, live, personId) => {
  for (const batch of batchesOf(community))
    for (const session of batch.classes)
      if (
        live.ref === liveRef(session.id) &&
        hasCome(doorsOpenAt(session)) &&
        !hasCome(later(session.endsAt, CALL_LATE_MS))
      )
        markPresent(batch, session, personId, 'live_join');
});

on(
  'PUT /v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/absence',
  ({ world, me, path, body }) => {
    const { seen, session } = classBy(world, me, path);
    const place = seen.mine.find(({ placeId }) => placeId === body?.placeId);
    if (!place || !hasSeat(place)) return gone('batch.place_not_found');
    if (session.cancelledAt || hasCome(session.startsAt))
      refuse(409, 'batch.not_ahead', 'This can only be said before a class begins');
    const reason = body.reason === undefined ? '' : checkText(body, 'reason', { min: 0, max: 300 });
    const { marks } = session;
    const before = marks.get(place.placeId)?.source;
    const misses = body.misses === true;
    // What the creator marked by hand stays, and whoever heard nothing back says it again.
    if (before === 'creator' || misses === (before === 'member')) return { ok: true };
    if (misses) marks.set(place.placeId, { mark: null, source: 'member', ...(reason && { reason }) });
    else marks.delete(place.placeId);
    const day = dayAndClock(session.startsAt);
    const news = misses
      ? { en: `Can’t come on ${day.en}`, hi: `${day.hi} की क्लास में नहीं आएँगे` }
      : { en: `Comes after all on ${day.en}`, hi: `${day.hi} की क्लास में अब आएँगे` };
    // The reason stays on the sheet, and goes with the consent.
    tellTeam(world, seen.community, seen.batch, place, news, {
      about: `misses ${session.id}`,
      until: session.startsAt,
      link: `/community/${seen.community.id}/batches/${seen.batch.id}/attendance?sessionId=${session.id}`,
    });
    return { ok: true };
  },
);

on(
  'POST /v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/replay',
  ({ world, me, path }) => {
    const { seen, session } = classBy(world, me, path);
    if (!classView(seen, session).isTryOut) mustBeIn(seen);
    const live = liveOf(seen.community, session);
    if (live && isWatchable(live)) return { liveSessionId: live.id };
    return { url: session.replayUrl ?? refuse(404, 'batch.no_replay', 'This class has no recording') };
  },
);

const stamp = (time: string) => time.replaceAll(/[-:]|\.\d+/g, '');
const escaped = (text: string) => text.replaceAll(/[\\;,]/g, '\\$&').replaceAll(/\r\n?|\n/g, '\\n');

function calendarOf({ community, batch }: SeenBatch, { id, startsAt, endsAt, topic, location }: StoredClass) {
  const event = [
    `UID:${id}@zelmora`,
    `DTSTAMP:${stamp(new Date().toISOString())}`,
    `DTSTART:${stamp(startsAt)}`,
    `DTEND:${stamp(endsAt)}`,
    `SUMMARY:${escaped(topic ? `${batch.name}: ${topic}` : batch.name)}`,
    ...(location ? [`LOCATION:${escaped(location)}`] : []),
    `URL:${WEB_URL}/community/${community.id}/batches/${batch.id}`,
  ];
  return [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//zelmora//classes//EN',
    'BEGIN:VEVENT',
    ...event,
    'END:VEVENT',
    'END:VCALENDAR',
    '',
  ].join('\r\n');
}

on(
  'GET /v1/communities/{communityId}/batches/{batchId}/sessions/{sessionId}/calendar.ics',
  ({ world, me, path }) => {
    const { seen, session } = classBy(world, me, path);
    return replyFile(calendarOf(seen, session), 'text/calendar; charset=utf-8');
  },
);

on('GET /v1/communities/{communityId}/batches/{batchId}/members', ({ world, me, path }) => {
  const seen = managedBatch(world, me, path);
  const { community } = seen;
  // Nobody can be let in while it is over.
  const listed = seen.batch.places.filter(
    (place) => !hasNeverBegun(place) && (!isAsking(place) || !hasEnded(seen.batch)),
  );
  const isOver = hasEnded(seen.batch) && isOverOn(seen.batch, indiaDate());
  const members = listed.map((place) => {
    const { name, ...person } = personIn(world, community, place.personId);
    const held = heldClasses(seen).flatMap(({ marks }) => marks.get(place.placeId)?.mark ?? []);
    const counted = held.filter((mark) => mark !== 'excused');
    const there = counted.filter((mark) => mark !== 'absent').length;
    return {
      ...placeView(seen, place),
      ...person,
      displayName: name,
      phone:
        place.sharePhone &&
        seen.batch.delivery === 'phone' &&
        hasSeat(place) &&
        !isOver &&
        community.creatorId === me.id
          ? (personBy(world, place.personId).phone ?? null)
          : null,
      ageBand: place.ageBand ?? null,
      guardianRelation: place.guardianRelation ?? null,
      ratePercent: counted.length ? Math.round((there / counted.length) * 100) : null,
      fees: place.fees.map((fee) => feeView(community, seen.batch, place, fee)),
      canTakeOut: canTakeOut(seen.batch, place),
      keepsLink: keepsLink(seen.batch, place),
    };
  });
  return { members };
});

on('GET /v1/communities/{communityId}/batches/{batchId}/attendance', ({ world, me, path }) => {
  const seen = managedBatch(world, me, path);
  const { community } = seen;
  const classes = classesSeen(seen).filter(({ cancelledAt }) => !cancelledAt);
  const seated = seen.batch.places
    .filter(hasSeat)
    .map((place) => ({ ...place, ...personIn(world, community, place.personId) }));
  const rows = seated.map(({ placeId, participantName, name, alias }) => {
    const entries = classes.map(({ marks }) => marks.get(placeId));
    return {
      placeId,
      participantName,
      // It is them who are marked.
      alias: name || alias,
      marks: entries.map((entry) => entry?.mark ?? null),
      sources: entries.map((entry) => entry?.source ?? null),
      reasons: entries.map((entry) => entry?.reason ?? null),
    };
  });
  return { sessions: classes.map((session) => classView(seen, session)), rows };
});

on('GET /v1/communities/{communityId}/batches/{batchId}/attendance/mine', ({ world, me, path }) => {
  const seen = batchBy(world, me, path);
  const held = heldClasses(seen).toReversed();
  const places = seen.mine.filter(hasSeat).map(({ placeId, participantName, since = '' }) => {
    const sessions = held
      .filter(({ endsAt, marks }) => endsAt > since || marks.has(placeId))
      .map(({ id, startsAt, marks }) => ({
        sessionId: id,
        startsAt,
        status: marks.get(placeId)?.mark ?? null,
      }));
    const absences = seen.batch.classes.flatMap(({ id, marks }) => {
      const entry = marks.get(placeId);
      return entry?.source === 'member' ? [{ sessionId: id, reason: entry.reason ?? null }] : [];
    });
    // A class that was excused, or that nobody has marked, breaks no streak.
    const counted = sessions.filter(({ status }) => status && status !== 'excused');
    const missed = counted.findIndex(({ status }) => status === 'absent');
    return { placeId, participantName, sessions, absences, streak: missed < 0 ? counted.length : missed };
  });
  return { places };
});

on('GET /v1/communities/{communityId}/batches/{batchId}/problems', ({ world, me, path }) => {
  const seen = batchBy(world, me, path);
  mustBeIn(seen);
  return {
    problems: seen.batch.problems.map(({ solvedBy, ...problem }) => ({
      ...problem,
      solved: solvedBy.has(me.id),
    })),
  };
});

on(
  'PUT /v1/communities/{communityId}/batches/{batchId}/problems/{problemId}/solved',
  ({ world, me, path, body }) => {
    const seen = batchBy(world, me, path);
    mustBeIn(seen);
    if (typeof body?.solved !== 'boolean')
      refuseFields({ path: ['solved'], code: 'invalid_type', expected: 'boolean' });
    const { solvedBy, ...problem } =
      seen.batch.problems.find(({ id }) => id === path.problemId) ?? gone('batch.problem_not_found');
    if (body.solved) solvedBy.add(me.id);
    else solvedBy.delete(me.id);
    return { ...problem, solved: body.solved };
  },
);
