import type { PublicCommunityPage } from '@/contract/join';
import { offeredCalls } from '../calls/storedCalls';
import { hasEnded } from '../events/StoredEvent';
import { listedEvents } from '../events/storedEvents';
import { entryPrice } from '../learning/courses/courseView';
import { publishedCourses } from '../learning/storedCourses';
import type { StoredCommunity } from '../world/StoredCommunity';

type Offers = Pick<PublicCommunityPage, 'courses' | 'bookingTypes' | 'events'>;

/** Listed events that are not for one group alone. */
export const publicEvents = (community: StoredCommunity) =>
  listedEvents(community).filter(({ hostGroupId }) => !hostGroupId);

/** What anybody may know of the things that a community offers beside its groups. Each area keeps its own. */
export const offersOf = (community: StoredCommunity): Offers => ({
  courses: publishedCourses(community).map((course) => ({
    id: course.id,
    title: course.title,
    ...entryPrice(course),
  })),
  bookingTypes: offeredCalls(community).map(({ id, title, pricePaise, durationMinutes }) => ({
    id,
    title,
    pricePaise,
    durationMinutes,
  })),
  events: publicEvents(community)
    .filter((event) => !hasEnded(event))
    .map(({ id, title, startsAt, endsAt, location }) => ({ id, title, startsAt, endsAt, location })),
});
