import type { Course } from '@/contract/courses';
import { inDays, weekdayOf } from '../frame/indiaDays';

/** When a course meets in so many days from today on. Its weekdays begin with Monday. */
export const weeklyCalls = (liveCall: Course['liveCall'], days: number) =>
  Array.from({ length: liveCall ? days : 0 }, (_, ahead) => inDays(ahead))
    .filter((date) => weekdayOf(date) === (Number(liveCall!.day) + 1) % 7)
    .map((date) => new Date(`${date}T${liveCall!.time.padStart(5, '0')}:00+05:30`).toISOString());
