import type { Course } from '@/contract/courses';
import { onlyPlan } from '@/core/format/coursePrice';
import { dotted } from '@/core/format/dotted';
import { shortUntil } from '@/core/format/inIndia';
import type { Strings } from '@/strings/Strings';

import { daysUntil, heldAfterEnrol, ruleLine } from '../drip';

/** Goes at the end of a line about the course. */
export const ratingWords = ({ rating }: Pick<Course, 'rating'>, words: Strings['nicheB']['courseRate']) =>
  rating.average === null || rating.count === 0 ? '' : ` · ${words.average(rating.average, rating.count)}`;

/** How the lessons open for somebody who joins; nothing when they all do at once. */
export function releaseWords(
  { weeklyRelease, drip }: Pick<Course, 'weeklyRelease' | 'drip'>,
  strings: Pick<Strings, 'courseForm' | 'courses'>,
) {
  const first = ruleLine(drip, strings);
  if (!weeklyRelease) return first;
  const isAhead = drip && heldAfterEnrol({ isPreview: false, drip });
  return dotted(isAhead && first, strings.courseForm.weekly);
}

/** For how long a buyer gets the course, or a student still has it. */
export function accessWords(course: Course, strings: Pick<Strings, 'coursePage'>, now?: number) {
  const words = strings.coursePage;
  const { access, accessEndsAt, expiresAfterDays: days } = course;
  if (access.level === 'full')
    return access.expiresAt ? words.daysLeft(daysUntil(access.expiresAt, now)) : '';
  const endsSooner = accessEndsAt && (!days || daysUntil(accessEndsAt, now) < days);
  const span = days ? words.forDays(days) : words.forGood;
  const time = endsSooner ? words.until(shortUntil(accessEndsAt)) : !onlyPlan(course) && span;
  return dotted(time, course.certificateEnabled && words.withCertificate);
}
