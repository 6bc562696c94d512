import { asWritten, type Words } from '../frame/words';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import type { StoredCourse } from './StoredCourse';

/** News of a student, for the creator. */
export const tellTeacher = (
  world: World,
  { id, creatorId }: StoredCommunity,
  course: StoredCourse,
  type: `course.${string}`,
  title: Words,
) =>
  notify(world, creatorId, {
    type,
    title,
    body: asWritten(course.title),
    link: `/community/${id}/courses/${course.id}/students`,
    communityId: id,
  });
