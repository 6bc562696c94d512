import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';

import type { Course } from '@/contract/courses';
import { useCommunity } from '@/core/communities/useCommunity';
import { courseKey, courseQuery, teamCoursesKey } from '@/core/queries/courses';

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

/** Shows the answer of a save at once. The lists of all communities that have or had the course follow. */
export function showSavedCourse(client: QueryClient, communityId: string, saved: Course) {
  const before = client.getQueryData(courseKey(saved.id))?.communities ?? [];
  client.setQueryData(courseKey(saved.id), saved);
  const listing = [...before, ...saved.communities].map(({ id }) => id);
  for (const id of new Set([communityId, saved.communityId, ...listing]))
    void client.invalidateQueries({ queryKey: teamCoursesKey(id) });
}

/** The one reading of a course that all pages of its editor share. */
export function useCourseEditor(communityId: string, courseId: string) {
  const client = useQueryClient();
  const course = useQuery(courseQuery(courseId));
  const community = useCommunity(communityId);
  return {
    course,
    community,
    communityName: community.data?.name ?? '',
    calls: courseCalls(communityId, courseId),
    refresh: () => refreshCourse(client, communityId, courseId),
  };
}
