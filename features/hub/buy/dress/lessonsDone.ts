import type { Course } from '@/contract/courses';

/** One of three is 33.33…, which as a number lies just below a third. */
const ROUNDING = 1e-6;

export const lessonsDone = ({
  progressPercent,
  lessonCount,
}: Pick<Course, 'progressPercent' | 'lessonCount'>) =>
  Math.floor((progressPercent * lessonCount) / 100 + ROUNDING);

export const currentLesson = (course: Pick<Course, 'progressPercent' | 'lessonCount'>) =>
  Math.min(course.lessonCount, lessonsDone(course) + 1);
