/*
 * Works out what a community's public page tells of its courses, classes, bookable calls and
 * events, leaving out courses, classes and events that are over. offersOf takes the stored things
 * of each area and picks single fields from them, so that no stored record goes out whole. Events
 * pass through publicEvents first, and those that are left get their soldOut from isSoldOut, which
 * reads the states of their tiers. Nothing is kept between calls: the answer is worked out anew
 * each time.
 */
import type { PublicCommunityPage } from '@/contract/join';
import { offeredCalls } from '../calls/storedCalls';
import { tiersOf } from '../events/eventView';
import { hasEnded, type StoredEvent } from '../events/StoredEvent';
import { listedEvents } from '../events/storedEvents';
import { feeToJoin } from '../batches/fees';
import { hasEnded as hasBatchEnded } from '../batches/months';
import { batchesOf, hasSeat } from '../batches/storedBatches';
import { entryPrice, isOver } from '../courses/courseView';
import { publishedCourses } from '../courses/storedCourses';
import { hiddenOf } from '../whatsOn/hiddenOf';
import type { StoredCommunity } from '../world/StoredCommunity';

type Offers = Pick<PublicCommunityPage, 'courses' | 'classes' | 'bookingTypes' | 'events'>;

/** Of the tickets that are sold still, none is left. */
export function isSoldOut(event: StoredEvent) {
  // An event without tiers, or with ended ones alone, does not count as sold out; the check of the
  // length is needed because every is true of an empty list. A tier that has not started still
  // counts as open, so sold_out, on_sale, not_started gives false, while ended, sold_out gives
  // true.
  const open = tiersOf(event).filter(({ state }) => state !== 'ended');
  return open.length > 0 && open.every(({ state }) => state === 'sold_out');
}

/** Listed events that are not for one group alone. */
export const publicEvents = (community: StoredCommunity) =>
  listedEvents(community).filter(({ hostGroupId }) => !hostGroupId);

/** What anybody may know of the things that a community offers beside its groups. Each area keeps its own. */
export const offersOf = (community: StoredCommunity): Offers => ({
  courses: publishedCourses(community)
    .filter((course) => !isOver(course))
    .map((course) => ({ id: course.id, title: course.title, ...entryPrice(course) })),
  classes: batchesOf(community)
    .filter((batch) => !batch.draft && !hasBatchEnded(batch) && !hiddenOf(community).has(`batch:${batch.id}`))
    .map((batch) => ({
      id: batch.id,
      title: batch.name,
      isFull: batch.capacity !== null && batch.places.filter(hasSeat).length >= batch.capacity,
      pricePaise: feeToJoin(batch),
      ...(batch.feeMode === 'monthly' && { interval: 'month' }),
    })),
  bookingTypes: offeredCalls(community).map(({ id, title, pricePaise, durationMinutes }) => ({
    id,
    title,
    pricePaise,
    durationMinutes,
  })),
  events: publicEvents(community)
    .filter((event) => !hasEnded(event))
    .map((event) => {
      const { id, title, startsAt, endsAt, location } = event;
      return { id, title, startsAt, endsAt, location, soldOut: isSoldOut(event) };
    }),
});
