import type { Course } from '@/contract/courses';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';

/**
 * The community in which a course's pages stand, and whose colours they take: the one that it was opened in,
 * else the first of mine that lists it. A buyer from outside has none.
 */
export function useCourseHome(course: Pick<Course, 'communities'> | undefined, communityId?: string | null) {
  const { all } = useMyCommunities();
  const home = [communityId, ...(course?.communities ?? []).map(({ id }) => id)]
    .map((wanted) => all.find(({ id }) => id === wanted))
    .find(Boolean);
  useCommunityTheme(home);
  return home;
}
