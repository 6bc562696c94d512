import { everySecond } from '../frame/everySecond';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { hasOpened, learnerAccess, shownLessons } from './courseView';
import type { StoredCourse, Student } from './StoredCourse';
import { allCourses } from './storedCourses';

function tell(world: World, community: StoredCommunity, course: StoredCourse, personId: string) {
  if (learnerAccess(course, personId).level === 'full')
    notify(world, personId, {
      type: 'course.first_lesson',
      title: { en: 'The first lesson is there', hi: 'पहला लेसन आ गया है' },
      body: asWritten(course.title),
      link: `/courses/${course.id}`,
      communityId: community.id,
    });
}

/** Who has a course from before its first lesson was promised that one. */
export function tellFirstLesson(world: World, community: StoredCommunity, course: StoredCourse) {
  if (course.hadLessons || course.status === 'archived' || shownLessons(course).length === 0) return;
  for (const [personId, student] of course.students)
    if (hasOpened(course, student)) tell(world, community, course, personId);
}

/** Those to whom no lesson is open yet. */
const waiting = new WeakSet<Student>();

/** A course may be paid for weeks before the day on which it begins. */
everySecond((world) => {
  for (const { community, course } of allCourses(world)) {
    if (course.status === 'archived') continue;
    for (const [personId, student] of course.students) {
      const isOpen = hasOpened(course, student);
      if (isOpen === false) waiting.add(student);
      else if (isOpen && waiting.delete(student)) tell(world, community, course, personId);
    }
  }
});
