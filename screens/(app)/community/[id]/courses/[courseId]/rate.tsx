/*
 * Shows the rating screen for a course and leaves through goBack with the course's href; the key
 * clears a half-made rating when the course changes.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';

import { courseHref } from '@/features/courses/courseHref';
import { CourseRate } from '@/features/courses/rate/CourseRate';
import { goBack } from '@/shell/goBack';

export default function RateCourseRoute() {
  const router = useRouter();
  const { id, courseId } = useLocalSearchParams<{ id: string; courseId: string }>();
  return (
    <CourseRate
      key={courseId}
      courseId={courseId}
      communityId={id}
      onBack={() => goBack(router, courseHref(id, courseId))}
    />
  );
}
