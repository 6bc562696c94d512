import type { Course } from '@/contract/courses';
import { inDays, weekdayOf } from '../frame/indiaDays';
import type { StoredCommunity } from '../world/StoredCommunity';
import { beginsOn } from './courseView';
import { coursesOf } from './storedCourses';

/** When a course meets in so many days, from today or from a day to come. Its weekdays begin with Monday. */
export const weeklyCalls = (liveCall: Course['liveCall'], days: number, from = '') =>
  Array.from({ length: liveCall ? Math.max(0, days) : 0 }, (_, ahead) =>
    inDays(ahead, Date.parse(from) || Date.now()),
  )
    .filter((date) => weekdayOf(date) === (Number(liveCall!.day) + 1) % 7)
    .map((date) => new Date(`${date}T${liveCall!.time.padStart(5, '0')}:00+05:30`).toISOString());

/** All that a community holds in so many days. A course that is a draft again goes on for its students. */
export const weeklyCallsOf = (community: StoredCommunity, days: number) =>
  coursesOf(community)
    .filter(({ status, students }) => status === 'published' || (status === 'draft' && students.size > 0))
    .flatMap((course) => {
      const begins = beginsOn(course);
      return weeklyCalls(course.liveCall, days)
        .filter((at) => at >= begins && (!course.accessEndsAt || at < course.accessEndsAt))
        .map((at) => ({ course, at }));
    });
