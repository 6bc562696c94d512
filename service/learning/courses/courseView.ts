/*
 * Turns a stored course into what one reader may see of it. `accessOf` settles the reader's level
 * first, and the locks and contents of lessons follow from it. `courseRow` gives the figures
 * without an outline; `courseView` takes that row and fills in the modules, lesson by lesson.
 * Stored records are copied, not changed.
 */
import type { Course, CourseAccess, DripRule, Lesson } from '@/contract/courses';
import { may } from '../../world/access';
import type { StoredCommunity } from '../../world/StoredCommunity';
import { DAY_MS, hasCome, later } from '../indiaDays';
import type { StoredCourse, StoredLesson, StoredModule } from './StoredCourse';

const NONE: CourseAccess = { level: 'none', source: null, expiresAt: null, endedAt: null };

/**
 * The right to manage courses comes before any enrolment, so a manager who is also a student reads
 * as creator.
 */
export function accessOf(community: StoredCommunity, course: StoredCourse, personId: string): CourseAccess {
  if (may(community, personId, 'courses.manage')) return { ...NONE, level: 'creator' };
  const student = course.students.get(personId);
  if (!student) return NONE;
  const ownEnd = course.expiresAfterDays && later(student.enrolledAt, course.expiresAfterDays * DAY_MS);
  // The earliest end wins: if the course closes on day 60 but the student's own term runs out on
  // day 30, it ends on day 30. This sorts text, so the times must share one ISO format. Without
  // any end it is null.
  const [end = null] = [student.endedAt, course.accessEndsAt, ownEnd]
    .flatMap((each) => each || [])
    .toSorted();
  return hasCome(end)
    ? { ...NONE, endedAt: end }
    : { level: 'full', source: student.source, expiresAt: end, endedAt: null };
}

export const shownLessons = ({ modules }: StoredCourse) =>
  modules.flatMap(({ lessons }) => lessons).filter(({ draft }) => !draft);

/** When the person completed each lesson that they have. */
export const completions = (course: StoredCourse, personId: string) =>
  shownLessons(course).flatMap(
    ({ id }) => course.students.get(personId)?.progress.get(id)?.completedAt ?? [],
  );

/**
 * Null means no wait, which also holds for `after_days` without days and `on_date` without a date.
 */
function opensAt({ rule, days, date }: DripRule, enrolledAt: string) {
  if (rule === 'after_days' && days) return later(enrolledAt, days * DAY_MS);
  return rule === 'on_date' ? (date ?? null) : null;
}

function lessonView(
  course: StoredCourse,
  module: StoredModule,
  stored: StoredLesson,
  personId: string,
  { level }: CourseAccess,
): Lesson {
  // Taken out of the spread, so that a locked lesson cannot carry them along.
  const { content, assetId, ...lesson } = stored;
  const student = course.students.get(personId);
  const drip = lesson.drip ?? module.drip ?? course.drip ?? { rule: 'immediate' };
  // Previews never wait, and neither does a reader who is not a student with full access.
  const opens = student && level === 'full' && !lesson.isPreview ? opensAt(drip, student.enrolledAt) : null;
  const dripLocked = opens !== null && !hasCome(opens);
  // Taking a course down shuts its previews too; lacking access leaves them open.
  const isOut = course.status === 'archived' || (level === 'none' && !lesson.isPreview);
  const locked = level !== 'creator' && (isOut || dripLocked);
  const questions = content?.questions?.map(({ kind, prompt, options }) => ({ kind, prompt, options }));
  return {
    ...lesson,
    drip,
    dripInherited: !lesson.drip,
    locked,
    dripLocked: dripLocked && !isOut,
    unlocksAt: dripLocked ? opens : null,
    progress: student?.progress.get(lesson.id) ?? null,
    assetId: locked ? null : assetId,
    ...(content && !locked && { content: questions && level !== 'creator' ? { questions } : content }),
  };
}

/** A course as a row of a list. */
export function courseRow(community: StoredCommunity, stored: StoredCourse, personId: string): Course {
  // The students' records must not go out with the rest. The call is put back below, without its
  // address for readers who have no access.
  const { students, liveCall, ...course } = stored;
  const access = accessOf(community, stored, personId);
  const lessons = shownLessons(stored);
  const stars = [...students.values()].flatMap((student) => student.stars ?? []);
  const myStars = students.get(personId)?.stars;
  // Drafts count on neither side: 3 of 4 shown lessons completed gives 75 percent.
  const done = completions(stored, personId).length;
  return {
    ...course,
    modules: [],
    lessonCount: lessons.length,
    previewCount: lessons.filter(({ isPreview }) => isPreview).length,
    durationSeconds: lessons.reduce((sum, { durationSeconds }) => sum + (durationSeconds ?? 0), 0),
    enrolled: [...students.values()].filter(({ endedAt }) => !endedAt).length,
    access,
    progressPercent: lessons.length > 0 ? (100 * done) / lessons.length : 0,
    communities: [{ id: community.id, name: community.name }],
    liveCall: liveCall && { ...liveCall, url: access.level === 'none' ? null : liveCall.url },
    rating: {
      average: stars.length > 0 ? stars.reduce((sum, each) => sum + each) / stars.length : null,
      count: stars.length,
    },
    myRating: myStars ? { stars: myStars } : null,
    canRate: access.level === 'full' && done > 0,
  };
}

/** With its outline. Learners get no drafts, no right answers, and nothing of what is locked. */
export function courseView(community: StoredCommunity, course: StoredCourse, personId: string): Course {
  const row = courseRow(community, course, personId);
  const modules = course.modules.map((module) => ({
    ...module,
    lessons: module.lessons
      .filter(({ draft }) => !draft || row.access.level === 'creator')
      .map((lesson) => lessonView(course, module, lesson, personId, row.access)),
  }));
  return { ...row, modules };
}
