import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { Course } from '@/contract/courses';
import { prefetchCourse } from '@/core/queries/courses';
import { courseTop, useSeedRow } from '@/shell/skeletons/rowTops';

import { courseHref } from '../courseHref';

/** Opens a course from its row, so that its page has something to show at once. */
export function useOpenCourse(communityId: string | undefined) {
  const client = useQueryClient();
  const router = useRouter();
  const seed = useSeedRow(communityId);
  return (course: Course) => {
    seed('course', course.id, courseTop(course));
    void prefetchCourse(client, course.id);
    router.push(courseHref(communityId, course.id));
  };
}
