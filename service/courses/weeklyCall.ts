import type { Course } from '@/contract/courses';
import { inDays, weekdayOf } from '../frame/indiaDays';
import type { StoredCommunity } from '../world/StoredCommunity';
import { coursesOf } from './storedCourses';

/** When a course meets in so many days from today on. Its weekdays begin with Monday. */
export const weeklyCalls = (liveCall: Course['liveCall'], days: number) =>
  Array.from({ length: liveCall ? Math.max(0, days) : 0 }, (_, ahead) => inDays(ahead))
    .filter((date) => weekdayOf(date) === (Number(liveCall!.day) + 1) % 7)
    .map((date) => new Date(`${date}T${liveCall!.time.padStart(5, '0')}:00+05:30`).toISOString());

/** All that a community holds in so many days. A course that is a draft again goes on for its students. */
export const weeklyCallsOf = (community: StoredCommunity, days: number) =>
  coursesOf(community)
    .filter(({ status, students }) => status === 'published' || (status === 'draft' && students.size > 0))
    .flatMap((course) =>
      weeklyCalls(course.liveCall, days)
        .filter((at) => !course.accessEndsAt || at < course.accessEndsAt)
        .map((at) => ({ course, at })),
    );
