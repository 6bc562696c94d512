/*
 * Builds stored courses for a demo community from the short entries in TOLD_COURSES. courseOf
 * makes the course with its modules and lessons first, because studentOf then reads the shown
 * lessons, the price and the settings from it to work out each student's progress and terms. Ids
 * come from demoId with names made of handle, key and title, so those names must stay distinct.
 */
import { demoId } from '../frame/ids';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import { pictureKey } from '../world/pictures';
import type { StoredCommunity } from '../world/StoredCommunity';
import { blankCourse } from './blankCourse';
import { shownLessons } from './courseView';
import { demoLesson } from './demoLessons';
import type { StoredCourse, Student } from './StoredCourse';
import { certify } from './students';
import { TOLD_COURSES, type ToldCourse, type ToldStudent } from './demoCourseList';

function studentOf(course: StoredCourse, told: ToldStudent): Student {
  const { who, since, done, active = '2d 07:30', refunded, stars, note = null, devices = [] } = told;
  const completedAt = moment(active);
  const progress = shownLessons(course)
    .slice(0, done)
    .map(({ id, durationSeconds }) => {
      // Lessons without a length, such as a text or a quiz, count as 0 seconds watched; the others
      // as watched to the end.
      const seconds = durationSeconds ?? 0;
      return [id, { completedAt, lastPositionSeconds: seconds, secondsWatched: seconds }] as const;
    });
  return {
    source: course.price ? 'purchase' : 'enrol',
    firstAt: moment(since),
    enrolledAt: moment(since),
    accessDays: course.expiresAfterDays,
    withCertificate: course.certificateEnabled,
    endedAt: refunded ? moment(refunded) : null,
    lastActiveAt: done > 0 ? completedAt : null,
    progress: new Map(progress),
    rating: stars ? { stars, note, showName: true } : null,
    certificate: null,
    devices: devices.map(([platform, model, seen]) => ({
      id: demoId(`device ${who} ${model}`),
      sessionId: null,
      platform,
      model,
      lastSeenAt: moment(seen),
    })),
  };
}

function courseOf(community: StoredCommunity, told: ToldCourse): StoredCourse {
  const { key, rupees, was, cover, plan, special, modules, students = [], ...settings } = told;
  const name = `${community.handle} ${key}`;
  // The order of the spreads decides: blankCourse gives the base, the demo defaults go over it,
  // the told settings over those, and the built modules come last.
  const course: StoredCourse = {
    ...blankCourse(community, demoId(`course ${name}`), told.title),
    status: 'published',
    outSince: settings.status === 'draft' ? null : moment('400d'),
    languages: ['en'],
    coverAssetId: cover ? pictureKey(`scenes/${cover}`) : null,
    price: rupees
      ? { pricePaise: rupees * 100, ...(was && { mrpPaise: was * 100 }), billingRoute: 'psp' }
      : null,
    plans: community.groups.filter(({ id }) => id === demoId(`group ${community.handle} ${plan}`)),
    ...settings,
    modules: modules.map(([title, lessons, days], place) => ({
      id: demoId(`module ${name} ${title}`),
      title,
      drip: days ? { rule: 'after_days', days } : null,
      plannedLessons: null,
      lessons: lessons
        .map((lesson, at) => demoLesson(name, lesson, place === 0 && at === 0))
        .map((lesson) => Object.assign(lesson, special?.[lesson.title])),
    })),
  };
  for (const student of students) {
    course.students.set(personId(student.who), studentOf(course, student));
    // The student must already be in the map, as certify is given only the course and the person's
    // id.
    certify(course, personId(student.who));
  }
  return course;
}

/**
 * The copy keeps nested values such as outcomes or practice from being shared with the constant,
 * so changing a demo course does not alter the next one built.
 */
export const demoCourses = (community: StoredCommunity) =>
  structuredClone(TOLD_COURSES[community.handle] ?? []).map((told) => courseOf(community, told));
