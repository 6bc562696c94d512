import { refuse } from '../frame/Refusal';
import { isStaff } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { hasByPlanSince } from './courseView';
import { allCourses } from './storedCourses';

/** A published course is for everyone to look at; whoever had one that was taken down keeps its page. */
export function courseBy(world: World, me: Person, courseId: string) {
  const found = allCourses(world).find(({ course }) => course.id === courseId);
  const isSeen =
    found &&
    (found.course.status === 'published' ||
      found.course.students.has(me.id) ||
      (found.course.status === 'archived' && found.course.outSince && hasByPlanSince(found.course, me.id)) ||
      isStaff(found.community, me.id));
  return isSeen ? found : refuse(404, 'course.not_found', 'This is no longer there');
}
