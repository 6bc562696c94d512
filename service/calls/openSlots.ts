import { addDays } from '@/contract/agreed/indiaDates';
import { CALL_HOLD_MS } from '@/contract/agreed/waits';
import type { BookingType } from '@/contract/bookings';
import { classesOf } from '../batches/classDays';
import { dayOf, lastDay } from '../batches/months';
import { batchesOf, holdsClasses, type StoredBatch } from '../batches/storedBatches';
import { weeklyCallsOf } from '../courses/weeklyCall';
import { eventsOf } from '../events/storedEvents';
import { hoursOf } from '../events/StoredEvent';
import { hasPassed, inDays, later, weekdayOf } from '../frame/indiaDays';
import { tournamentsOf } from '../tournaments/storedTournaments';
import { liveSessionsOf } from '../video/storedLive';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { bookingsOf, callSetupOf, type StoredBooking } from './storedCalls';

const MINUTE = 60_000;
const LEAD_MS = 30 * MINUTE;
const DAYS_AHEAD = 21;
/** Nobody plans how long a cup takes. */
const CUP_MS = 120 * MINUTE;
/** Nor a live session, or the weekly call of a course. */
const LIVE_MS = 60 * MINUTE;

export const isHeld = ({ status, createdAt }: StoredBooking) =>
  status === 'pending' && Date.parse(createdAt) + CALL_HOLD_MS > Date.now();

/** Nobody else gets a time whose payment may be on its way. */
const mayBePaid = ({ status, createdAt }: StoredBooking) =>
  status === 'pending' && !hasPassed(later(createdAt, CALL_HOLD_MS));

/** Only a colleague who is there for its own group may hold a class: most others correct work, or write courses. */
const hasOwnTeacher = ({ team }: StoredCommunity, { groupId }: StoredBatch) =>
  team.some(
    ({ permissions, groupIds }) =>
      permissions.includes('courses.manage') && groupIds.some((id) => id === groupId),
  );

/** Teachers plan a few weeks at a time: until then, a class keeps its hours after the last one that is planned. */
function weeksToCome(batch: StoredBatch) {
  const last = batch.classes.at(-1);
  if (!last) return [];
  return classesOf({ ...batch, startsOn: addDays(dayOf(last), 1), endsOn: lastDay(batch) }, DAYS_AHEAD / 7);
}

const ownClasses = (community: StoredCommunity) =>
  batchesOf(community)
    .filter((batch) => holdsClasses(batch) && !hasOwnTeacher(community, batch))
    .flatMap((batch) => [...batch.classes.filter(({ cancelledAt }) => !cancelledAt), ...weeksToCome(batch)]);

/** Only the creator can run a cup. */
const cupsOf = (community: StoredCommunity) =>
  tournamentsOf(community)
    .filter(({ status }) => status !== 'cancelled' && status !== 'completed')
    .map(({ startsAt }) => ({ start: Date.parse(startsAt), end: Date.parse(startsAt) + CUP_MS }));

/** Events and classes that are held live have their own times. */
const livesOf = (community: StoredCommunity) =>
  liveSessionsOf(community).flatMap(({ ref, status, scheduledAt, hostId }) =>
    !ref && status !== 'ended' && scheduledAt && hostId === community.creatorId
      ? Date.parse(scheduledAt)
      : [],
  );

/** The open starts of each coming day that has one, by the day's date in India. A held time stays open to who holds it. */
export function openSlots(
  world: World,
  community: StoredCommunity,
  type: BookingType,
  askerId?: string,
): Map<string, string[]> {
  const { weekdays, startTime, endTime, durationMinutes, bufferMinutes } = callSetupOf(community).settings;
  // A creator has one day, however many communities they run.
  const theirs = world.communities.filter(({ creatorId }) => creatorId === community.creatorId);
  const isMyHold = (each: StoredBooking) => each.communityId === community.id && each.personId === askerId;
  const calls = theirs
    .flatMap((each) => bookingsOf(each))
    .filter(
      (each) => each.status === 'confirmed' || each.cancelledByTeam || (mayBePaid(each) && !isMyHold(each)),
    );
  const events = theirs
    .flatMap((each) => eventsOf(each))
    .filter(({ status }) => status === 'published')
    .flatMap(hoursOf);
  const planned = [...calls, ...theirs.flatMap(ownClasses), ...events].map(({ startsAt, endsAt }) => ({
    start: Date.parse(startsAt),
    end: Date.parse(endsAt),
  }));
  const lives = theirs
    .flatMap((each) => [...livesOf(each), ...weeklyCallsOf(each, DAYS_AHEAD).map(({ at }) => Date.parse(at))])
    .map((start) => ({ start, end: start + LIVE_MS }));
  const taken = [...planned, ...theirs.flatMap(cupsOf), ...lives];
  const length = type.durationMinutes * MINUTE;
  // A call may be longer than a slot: the gap is kept around it all the same.
  const gap = bufferMinutes * MINUTE;
  const isFree = (start: number) =>
    taken.every((other) => other.end + gap <= start || start + length + gap <= other.start);

  const days = new Map<string, string[]>();
  for (let ahead = 0; ahead < DAYS_AHEAD; ahead += 1) {
    const date = inDays(ahead);
    if (!weekdays.includes(weekdayOf(date))) continue;
    const at = (clock: string) => Date.parse(`${date}T${clock}:00+05:30`);
    const step = (durationMinutes + bufferMinutes) * MINUTE;
    const starts: string[] = [];
    for (let start = at(startTime); start + length <= at(endTime); start += step)
      if (start >= Date.now() + LEAD_MS && isFree(start)) starts.push(new Date(start).toISOString());
    if (starts.length > 0) days.set(date, starts);
  }
  return days;
}
