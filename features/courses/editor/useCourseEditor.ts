import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';

import { useCommunity } from '@/core/communities/useCommunity';
import { courseKey, courseQuery, teamCoursesKey } from '@/core/queries/courses';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';

import { courseCalls } from './courseCalls';

export interface CourseEditorProps {
  communityId: string;
  courseId: string;
  onBack: () => void;
}

/** The catalogue and the students lie below the team's list. */
export async function refreshCourse(client: QueryClient, communityId: string, courseId: string) {
  await Promise.all([
    client.invalidateQueries({ queryKey: courseKey(courseId) }),
    client.invalidateQueries({ queryKey: teamCoursesKey(communityId) }),
  ]);
}

/** The one reading of a course that all pages of its editor share. */
export function useCourseEditor(communityId: string, courseId: string) {
  const client = useQueryClient();
  const course = useQuery(courseQuery(courseId));
  const community = useCommunity(communityId);
  useCommunityTheme(community.data);
  return {
    course,
    community,
    communityName: community.data?.name ?? '',
    calls: courseCalls(communityId, courseId),
    refresh: () => refreshCourse(client, communityId, courseId),
  };
}
