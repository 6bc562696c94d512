import { refuse } from '../frame/Refusal';
import { mayManage } from '../world/access';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { allCourses } from './storedCourses';
import { courseView, keepOpened } from './courseView';

/** It may be reached through any community that lists it, but the right is that of the one that runs it. */
export function courseToWrite(world: World, me: Person, path: { communityId: string; courseId: string }) {
  const here = mayManage(world, me, path.communityId, 'courses.manage');
  const { community, course } =
    allCourses(world).find(
      (each) =>
        each.course.id === path.courseId && (each.community === here || each.course.listedIn.includes(here)),
    ) ?? refuse(404, 'course.not_found', 'This is no longer there');
  mayManage(world, me, community.id, 'courses.manage');
  keepOpened(course);
  return { community, course, view: () => courseView(world, community, course, me.id) };
}
