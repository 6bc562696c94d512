import type { Course } from '@/contract/courses';
import { platformTime } from '@/core/clock/platformTime';

export const hasEnded = ({ accessEndsAt }: Pick<Course, 'accessEndsAt'>, now = platformTime()) =>
  !!accessEndsAt && Date.parse(accessEndsAt) <= now;

/** As its team reads it: one that is out takes no new students once its last day has passed. */
export const standingOf = (course: Pick<Course, 'status' | 'accessEndsAt'>) =>
  course.status === 'published' && hasEnded(course) ? 'ended' : course.status;
