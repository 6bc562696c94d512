import type { LocaleCode } from '@/contract/account';

import { notify } from '../../people/notifications';
import { personBy } from '../../world/access';
import type { StoredCommunity } from '../../world/StoredCommunity';
import type { World } from '../../world/World';
import type { StoredCourse } from './StoredCourse';

/** News of a student, for the creator. */
export const tellTeacher = (
  world: World,
  { id, creatorId }: StoredCommunity,
  course: StoredCourse,
  type: `course.${string}`,
  title: Record<LocaleCode, string>,
) =>
  notify(world, creatorId, {
    type,
    title: title[personBy(world, creatorId).locale],
    body: course.title,
    link: `/community/${id}/courses/${course.id}/students`,
    communityId: id,
  });
