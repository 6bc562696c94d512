import { everySecond } from '../frame/everySecond';
import { hasCome } from '../frame/indiaDays';
import { asWritten, type Both } from '../frame/words';
import { notify } from '../people/notifications';
import { learnerAccess, newcomer, openingsFor } from './courseView';
import type { Student } from './StoredCourse';
import { allCourses } from './storedCourses';

const FIRST = { en: 'The first lesson is there', hi: 'पहला लेसन आ गया है' };
const NEXT = { en: 'The next lesson is there', hi: 'अगला लेसन आ गया है' };

/** Those who have done all lessons: they read that they have finished, and don't look for more. Others know what comes. */
const through = new WeakSet<Student>();

/** A course may be paid for weeks before it begins, and go on week by week. */
everySecond((world) => {
  for (const { community, course } of allCourses(world)) {
    if (course.status === 'archived') continue;
    for (const [personId, student] of course.students) {
      const lessons = openingsFor(course, student.waits ? newcomer(student.enrolledAt) : student);
      const open = lessons.filter(({ opensAt }) => hasCome(opensAt));
      const hasAccess = () => learnerAccess(course, personId).level === 'full';
      const tell = (title: Both) =>
        hasAccess() &&
        notify(world, personId, {
          type: 'course.lesson',
          title,
          body: asWritten(course.title),
          link: `/courses/${course.id}`,
          communityId: community.id,
        });
      if (open.length === 0) {
        if (lessons.length > 0 && !student.waits && hasAccess()) student.waits = true;
      } else if (student.waits) {
        student.waits = false;
        student.pausedMs = Date.now() - Date.parse(student.enrolledAt);
        tell(FIRST);
      } else if (lessons.every(({ isDone }) => isDone)) through.add(student);
      else if (open.some(({ isDone }) => !isDone) && through.delete(student)) tell(NEXT);
    }
  }
});
