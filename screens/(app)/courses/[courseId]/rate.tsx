/*
 * Rates a course outside a community, hence the null communityId. Going back uses the course's
 * href built the same way, and a new courseId resets the rating form.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';

import { courseHref } from '@/features/courses/courseHref';
import { CourseRate } from '@/features/courses/rate/CourseRate';
import { goBack } from '@/shell/goBack';

export default function RateCourseOutside() {
  const router = useRouter();
  const { courseId } = useLocalSearchParams<{ courseId: string }>();
  return (
    <CourseRate
      key={courseId}
      courseId={courseId}
      communityId={null}
      onBack={() => goBack(router, courseHref(null, courseId))}
    />
  );
}
