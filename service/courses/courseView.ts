import type { Course, CourseAccess, DripRule, Lesson } from '@/contract/courses';
import type { GroupPrice } from '@/contract/group';
import type { AnswerOf } from '../frame/AnswerOf';
import { groupMember, may, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { DAY_MS, endOfDay, hasCome, inDays, later } from '../frame/indiaDays';
import type { StoredCourse, StoredLesson, StoredModule, Student } from './StoredCourse';

const NONE: CourseAccess = { level: 'none', source: null, expiresAt: null, endedAt: null };

/** Since when the person has the course through a plan that includes it, or did when they came. */
export const hasByPlanSince = (course: StoredCourse, personId: string): string | undefined =>
  [
    ...course.plans,
    ...course.pastPlans.flatMap(({ plan, keptBy }) => (keptBy.includes(personId) ? plan : [])),
  ]
    .flatMap((plan) => {
      const joinedAt = groupMember(plan, personId)?.joinedAt;
      if (!joinedAt) return [];
      // Whoever was there first got the course when the group did.
      return [joinedAt, course.planSince.get(plan.id) ?? '', course.outSince ?? ''].toSorted().slice(-1);
    })
    .toSorted()
    .at(0);

function accessUntil(source: string, ends: (string | null)[]): CourseAccess {
  const [end = null] = ends.flatMap((each) => each ?? []).toSorted();
  return hasCome(end) ? { ...NONE, endedAt: end } : { level: 'full', source, expiresAt: end, endedAt: null };
}

/** What somebody was promised when they came holds; a course that has become more generous is so to all. */
export const daysOf = ({ accessDays }: Student, { expiresAfterDays }: StoredCourse) =>
  accessDays && expiresAfterDays ? Math.max(accessDays, expiresAfterDays) : null;

/** Nobody can use their days while the course is taken down: they stand still. */
export function pausedMs({ pausedMs: before = 0, enrolledAt }: Student, { takenDownAt }: StoredCourse) {
  if (!takenDownAt) return before;
  return before + Date.now() - Math.max(Date.parse(enrolledAt), Date.parse(takenDownAt));
}

function lastDay(student: Student, course: StoredCourse) {
  const days = daysOf(student, course);
  return days && !student.waits
    ? endOfDay(days, Date.parse(student.enrolledAt) + pausedMs(student, course))
    : null;
}

export function learnerAccess(course: StoredCourse, personId: string): CourseAccess {
  const { students, accessEndsAt } = course;
  const student = students.get(personId);
  const own =
    student && student.source !== 'plan'
      ? accessUntil(student.source, [student.endedAt, accessEndsAt, lastDay(student, course)])
      : NONE;
  if (own.level !== 'none') return own;
  // What a plan includes lasts as long as the plan.
  if (hasByPlanSince(course, personId)) return accessUntil('plan', [accessEndsAt]);
  return student?.source === 'plan' ? { ...NONE, endedAt: student.endedAt ?? new Date().toISOString() } : own;
}

/** Whoever had the course when they joined the team, or buys it later, goes on learning beside the work for it. */
export function accessOf(community: StoredCommunity, course: StoredCourse, personId: string): CourseAccess {
  const own = learnerAccess(course, personId);
  if (!may(community, personId, 'courses.manage')) return own;
  const learns = own.level === 'full' && course.students.has(personId) && community.creatorId !== personId;
  return learns ? { ...own, writes: true } : { ...NONE, level: 'creator' };
}

export const writesIt = ({ level, writes }: CourseAccess) => level === 'creator' || writes === true;

/** It takes no new students. */
export const isOver = ({ status, accessEndsAt }: StoredCourse) =>
  status !== 'published' || hasCome(accessEndsAt);

/** Those who may still come to it. A draft again takes no new students, and goes on for those who have it. */
export const isShownTo = (community: StoredCommunity, course: StoredCourse, personId: string) =>
  course.status === 'published' ||
  (course.status === 'draft' &&
    course.students.has(personId) &&
    accessOf(community, course, personId).level === 'full');

/** It has no price of its own, and is not free either, as long as one of its groups is paid. */
export const isOnlyInPlans = ({ price, plans }: StoredCourse) =>
  !price?.pricePaise && plans.some(({ type }) => type === 'premium');

/** Its page leads to the first of them: the cheapest one on show that has not ended. Old prices are no longer on show. */
const plansInOrder = ({ plans }: StoredCourse) =>
  plans
    .toSorted((a, b) => (a.price?.pricePaise ?? 0) - (b.price?.pricePaise ?? 0))
    .toSorted((a, b) => Number(b.access.listedOnProfile) - Number(a.access.listedOnProfile))
    .toSorted((a, b) => Number(!!a.archivedAt) - Number(!!b.archivedAt));

/** The way into a course that has no price of its own. */
export const entryPlan = (course: StoredCourse) =>
  isOnlyInPlans(course) ? plansInOrder(course).find(({ price }) => price) : undefined;

/** What it costs to get in: its own price, paid once, else that of its plan. */
export const entryPrice = (course: StoredCourse): GroupPrice =>
  entryPlan(course)?.price ?? { pricePaise: course.price?.pricePaise ?? 0 };

export const shownLessons = ({ modules }: StoredCourse) =>
  modules.flatMap(({ lessons }) => lessons).filter(({ draft }) => !draft);

/** When the person completed each lesson that they have. */
export const completions = (course: StoredCourse, personId: string) =>
  shownLessons(course).flatMap(
    ({ id }) => course.students.get(personId)?.progress.get(id)?.completedAt ?? [],
  );

/** Whoever has done all lessons that are out, whatever the creator still plans. */
export function finishedAt(course: StoredCourse, personId: string) {
  const done = completions(course, personId);
  return done.length === shownLessons(course).length ? (done.toSorted().at(-1) ?? null) : null;
}

export const endsWithCertificate = (course: StoredCourse, student?: Student) =>
  course.certificateEnabled || student?.withCertificate === true;

/** People read the day on which a lesson opens: whoever joined in the evening finds it there that morning. */
function opensAt({ rule, days, date }: DripRule, enrolledAt: string) {
  if (rule === 'after_days' && days)
    return new Date(`${inDays(days, Date.parse(enrolledAt))}T00:00:00+05:30`).toISOString();
  return rule === 'on_date' ? (date ?? null) : null;
}

/**
 * Released week by week, each module opens seven days after the one before it, the first with the course. Who has begun
 * one goes on with it.
 */
function weeklyRule(
  { weeklyRelease, modules, drip: first }: StoredCourse,
  module: StoredModule,
  since?: string,
  student?: Pick<Student, 'progress' | 'begunAt'>,
): DripRule | null {
  if (!weeklyRelease) return null;
  // A lesson that has a rule of its own may be open ahead of the others.
  const isBegun = module.lessons.some(
    ({ id, isPreview, drip }) => !isPreview && !drip && student?.progress.has(id),
  );
  if (isBegun) return { rule: 'immediate' };
  const days = 7 * modules.indexOf(module);
  if (days === 0) return null;
  const begins = since && (student?.begunAt ?? (first && opensAt(first, since)));
  return begins && begins > since
    ? { rule: 'on_date', date: later(begins, days * DAY_MS) }
    : { rule: 'after_days', days };
}

const dripOf = (
  course: StoredCourse,
  module: StoredModule,
  lesson: Pick<StoredLesson, 'drip'>,
  since?: string,
  student?: Pick<Student, 'progress' | 'begunAt'>,
): DripRule =>
  lesson.drip ??
  module.drip ??
  weeklyRule(course, module, since, student) ??
  (student?.begunAt ? null : course.drip) ?? { rule: 'immediate' };

const WEEK_MS = 7 * DAY_MS;

/** Whoever has begun a course, or has had a week to, goes on with it: a new first day is for the others. */
function keepBegun({ modules, drip, students }: StoredCourse) {
  const own = modules.flatMap(({ lessons }) => lessons).filter(({ isPreview }) => !isPreview);
  for (const student of students.values()) {
    const begins = (drip && opensAt(drip, student.firstAt)) ?? student.firstAt;
    const isIn =
      own.some(({ id }) => student.progress.has(id)) || (!student.waits && hasCome(later(begins, WEEK_MS)));
    if (hasCome(begins) && isIn) student.begunAt ??= begins;
  }
}

/** When each lesson opens to a student, beside those that everybody can try. What was begun stays open. */
export const openingsFor = (
  course: StoredCourse,
  student: Pick<Student, 'firstAt' | 'progress' | 'begunAt' | 'opened'>,
) =>
  course.modules.flatMap((module) =>
    module.lessons.flatMap((lesson) => {
      if (lesson.draft || lesson.isPreview) return [];
      const { firstAt, progress, opened } = student;
      const begun = progress.get(lesson.id);
      const isOpen = begun || opened?.has(lesson.id);
      const opens = isOpen ? null : opensAt(dripOf(course, module, lesson, firstAt, student), firstAt);
      return { id: lesson.id, opensAt: opens ?? firstAt, isDone: !!begun?.completedAt };
    }),
  );

/** Somebody who comes at that time, as if for the first time. */
export const newcomer = (firstAt: string) => ({ firstAt, progress: new Map() });

/** Before lessons get other days, as for the next run, or other places: what is open to those who go on stays open. */
export function keepOpened(course: StoredCourse) {
  keepBegun(course);
  for (const student of course.students.values()) {
    if (!student.begunAt) continue;
    const open = openingsFor(course, student).flatMap(({ id, opensAt: at }) => (hasCome(at) ? id : []));
    student.opened = new Set([...(student.opened ?? []), ...open]);
  }
}

function lessonView(
  course: StoredCourse,
  module: StoredModule,
  stored: StoredLesson,
  personId: string,
  access: CourseAccess,
): AnswerOf<StoredLesson, Lesson> {
  const { level } = access;
  const mayWrite = writesIt(access);
  const { content, assetId, practice, ...lesson } = stored;
  const student = course.students.get(personId);
  const since = student?.firstAt ?? hasByPlanSince(course, personId);
  const drip = dripOf(course, module, lesson, since, student);
  const progress = student?.progress.get(lesson.id) ?? null;
  // A lesson that was begun stays open, whatever release rule its course gets later.
  const waits = !mayWrite && !lesson.isPreview && !progress && !student?.opened?.has(lesson.id);
  const opens = since && level === 'full' && waits ? opensAt(drip, since) : null;
  const dripLocked = opens !== null && !hasCome(opens);
  const isOut = course.status === 'archived' || (level === 'none' && !lesson.isPreview);
  const locked = !mayWrite && (isOut || dripLocked);
  const questions = content?.questions?.map(({ kind, prompt, options }) => ({ kind, prompt, options }));
  return {
    ...lesson,
    drip,
    dripInherited: !lesson.drip,
    locked,
    dripLocked: dripLocked && !isOut,
    unlocksAt: dripLocked ? opens : null,
    progress,
    assetId: locked ? null : assetId,
    practice: locked ? null : practice,
    ...(content && !locked && { content: questions && !mayWrite ? { questions } : content }),
  };
}

/** The day to come on which a course begins: nobody meets before it but those who have begun with an earlier one. */
export function beginsOn(course: StoredCourse, student?: Pick<Student, 'begunAt' | 'waits'>) {
  const { drip, students } = course;
  if (drip?.rule !== 'on_date' || !drip.date || hasCome(drip.date)) return '';
  const goesOn = ({ begunAt, waits }: Pick<Student, 'begunAt' | 'waits'>) => !!begunAt && !waits;
  const isOn = student
    ? goesOn(student)
    : [...students].some(([id, each]) => goesOn(each) && learnerAccess(course, id).level === 'full');
  return isOn ? '' : later(drip.date, 0);
}

/** A course as a row of a list. */
export function courseRow(
  community: StoredCommunity,
  stored: StoredCourse,
  personId: string,
): AnswerOf<StoredCourse, Course> {
  const {
    students,
    liveCall,
    listedIn,
    plans: _all,
    pastPlans: _past,
    outSince: _out,
    planSince: _since,
    pastSlugs: _slugs,
    takenDownAt: _down,
    ...course
  } = stored;
  const access = accessOf(community, stored, personId);
  const lessons = shownLessons(stored);
  const stars = [...students.values()].flatMap((student) => student.rating?.stars ?? []);
  const mine = students.get(personId);
  const done = completions(stored, personId).length;
  return {
    ...course,
    communityId: community.id,
    modules: [],
    lessonCount: lessons.length,
    previewCount: lessons.filter(({ isPreview }) => isPreview).length,
    durationSeconds: lessons.reduce((sum, { durationSeconds }) => sum + (durationSeconds ?? 0), 0),
    enrolled: [...students.values()].filter(({ endedAt }) => !endedAt).length,
    access,
    certificateEnabled: writesIt(access) ? course.certificateEnabled : endsWithCertificate(stored, mine),
    progressPercent: lessons.length > 0 ? (100 * done) / lessons.length : 0,
    lastActiveAt: mine?.lastActiveAt ?? null,
    communities: listedIn.map(({ id, name }) => ({ id, name })),
    includedInPlans: plansInOrder(stored).flatMap(({ productId, name }) =>
      productId ? { productId, name } : [],
    ),
    liveCall: liveCall && {
      ...liveCall,
      url: access.level === 'none' ? null : liveCall.url,
      // Whoever has it with a group may not have opened a lesson yet.
      from: access.level === 'full' ? beginsOn(stored, mine ?? {}) || null : null,
    },
    rating: {
      average: stars.length > 0 ? stars.reduce((sum, each) => sum + each) / stars.length : null,
      count: stars.length,
    },
    myRating: mine?.rating ?? null,
    certificateCode: mine?.certificate?.code ?? null,
    certifiedAt: mine?.certificate?.issuedAt ?? null,
    certificateName: mine?.certificate?.name,
    canRate: access.level === 'full' && done > 0,
  };
}

/** With its outline. Learners get no drafts, no right answers, and nothing of what is locked. */
export function courseView(
  world: World,
  community: StoredCommunity,
  course: StoredCourse,
  personId: string,
): Course {
  const row = courseRow(community, course, personId);
  const modules = course.modules.map((module) => ({
    ...module,
    lessons: module.lessons
      .filter(({ draft }) => !draft || writesIt(row.access))
      .map((lesson) => lessonView(course, module, lesson, personId, row.access)),
  }));
  const { displayName: name, avatarKey } = personBy(world, community.creatorId);
  return { ...row, modules, teacher: { name, avatarKey: avatarKey ?? null } };
}
