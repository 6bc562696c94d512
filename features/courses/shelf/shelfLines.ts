import type { Course } from '@/contract/courses';
import { platformTime } from '@/core/clock/platformTime';
import { isFreeCourse, planLine } from '@/core/format/coursePrice';
import { dotted } from '@/core/format/dotted';
import { hoursMinutes } from '@/core/format/hoursMinutes';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

import { daysUntil } from '../drip';
import { lessonsOf, nextLesson } from '../outline';

type Texts = Pick<Strings, 'courses' | 'nicheB'>;

export interface UpNext {
  id: string;
  title: string;
  /** Counted through all modules, from 1. */
  number: number;
}

export const isLearning = ({ access }: Course) => access.level !== 'none' && access.level !== 'creator';

export function upNextOf(full: Pick<Course, 'modules'> | undefined): UpNext | undefined {
  const lesson = full && nextLesson(full);
  return lesson && { id: lesson.id, title: lesson.title, number: lessonsOf(full).indexOf(lesson) + 1 };
}

export function learningLine(course: Course, next: UpNext | undefined, strings: Texts, now = platformTime()) {
  const words = strings.nicheB.courses;
  const { lessonCount, progressPercent, access } = course;
  const [plan] = course.includedInPlans;
  const ends = access.expiresAt && Date.parse(access.expiresAt) > now ? access.expiresAt : null;
  const first = lessonCount > 0 ? words.lessonOf(1, lessonCount) : strings.courses.empty;
  const place = next ? words.lessonOfNext(next.number, lessonCount, next.title) : first;
  return dotted(
    progressPercent >= 100 ? words.allDone(lessonCount) : place,
    progressPercent === 0 && plan && strings.courses.includedIn(plan.name),
    ends && strings.courses.accessEndsIn(daysUntil(ends, now)),
  );
}

/** For a course that the reader does not have. */
export function offerLine(course: Course, strings: Texts, withLength = false) {
  const words = strings.nicheB.courses;
  const { lessonCount, durationSeconds, price } = course;
  if (isFreeCourse(course)) return dotted(words.lessons(lessonCount), words.freeForMembers);
  return dotted(
    words.lessons(lessonCount),
    withLength && durationSeconds > 0 && hoursMinutes(durationSeconds),
    planLine(course, strings) ?? rupees(price?.pricePaise ?? 0),
  );
}
