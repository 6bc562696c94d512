import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { asWritten } from '../frame/words';
import { dateWords } from '../frame/timeWords';
import { notify } from '../people/notifications';
import { DAY_MS, hasCome, later } from '../frame/indiaDays';
import { allCourses } from './storedCourses';
import { finishedAt, learnerAccess } from './courseView';
import type { Student } from './StoredCourse';

/** The ends of which they have heard. */
const toldOf = keptFor((_student: Student) => new Set<string>());

const remindedAt = (expiresAt: string) => later(expiresAt, -3 * DAY_MS);

/** Whoever hears otherwise of an end that is near needs no reminder of it a moment later. */
export function noteHeard(student: Student, expiresAt: string) {
  if (hasCome(remindedAt(expiresAt))) toldOf(student).add(expiresAt);
}

/** Three days before a course closes to them, students can still do the lessons that are left. */
everySecond((world) => {
  for (const { community, course } of allCourses(world)) {
    const { id, title, status, accessEndsAt, expiresAfterDays, students } = course;
    if (status === 'archived' || !(accessEndsAt ?? expiresAfterDays)) continue;
    for (const [personId, student] of students) {
      const { expiresAt } = learnerAccess(course, personId);
      const from = expiresAt && remindedAt(expiresAt);
      if (!from || !hasCome(from) || from <= student.enrolledAt) continue;
      if (toldOf(student).has(expiresAt) || finishedAt(course, personId)) continue;
      toldOf(student).add(expiresAt);
      const day = dateWords(expiresAt);
      notify(world, personId, {
        type: 'course.ends',
        title: asWritten(title),
        body: { en: `Open to you until ${day.en}`, hi: `आपके लिए ${day.hi} तक खुला है` },
        communityId: community.id,
        link: `/courses/${id}`,
      });
    }
  }
});
