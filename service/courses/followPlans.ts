import { everySecond } from '../frame/everySecond';
import { asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import { whoMay } from '../world/access';
import { hasByPlanSince, isOnlyInPlans } from './courseView';
import type { StoredCourse } from './StoredCourse';
import { allCourses } from './storedCourses';

/** Whoever learned through a plan keeps their record when they leave its group: it says since when they are out. */
everySecond((world) => {
  for (const { course } of allCourses(world))
    for (const [personId, student] of course.students) {
      if (student.source !== 'plan') continue;
      if (hasByPlanSince(course, personId)) student.endedAt = null;
      else student.endedAt ??= new Date().toISOString();
    }
});

const hasNoWayIn = (course: StoredCourse) =>
  course.status === 'published' &&
  isOnlyInPlans(course) &&
  course.plans.every(({ archivedAt }) => archivedAt);

const told = new WeakSet<StoredCourse>();

/** A course that came only with a group that has ended is still on show, and nobody can buy it: it needs a price. */
everySecond((world) => {
  for (const { community, course } of allCourses(world)) {
    if (told.has(course) === hasNoWayIn(course)) continue;
    if (told.delete(course)) continue;
    told.add(course);
    const names = course.plans.map(({ name }) => `“${name}”`).join(', ');
    for (const personId of whoMay(community, 'courses.manage'))
      notify(world, personId, {
        type: 'course.no_way_in',
        title: asWritten(course.title),
        body: {
          en: `Nobody new can get this course: it came only with ${names}. Set a price, or add it to another group.`,
          hi: `अब यह कोर्स किसी नए को नहीं मिल सकता: यह सिर्फ़ ${names} के साथ मिलता था। इसका दाम रखें, या इसे किसी और ग्रुप में जोड़ें।`,
        },
        link: `/community/${community.id}/courses/${course.id}/settings`,
        communityId: community.id,
      });
  }
});
