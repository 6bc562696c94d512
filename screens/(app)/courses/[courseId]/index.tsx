/*
 * Shows a course behind FirstPaint, with a skeleton seeded from the cached row for that course.
 */
import { useLocalSearchParams } from 'expo-router';

import { rowSeed } from '@/core/cache/rowSeeds';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { CoursePage } from '@/features/courses/page/CoursePage';
import { PageSkeleton } from '@/shell/skeletons/PageSkeleton';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CourseDetail() {
  const { courseId, communityId } = useLocalSearchParams<{ courseId: string; communityId?: string }>();
  const back = usePaneBack();
  // The key sits on FirstPaint, so a new courseId restarts both the skeleton stage and the page
  // inside it.
  return (
    <FirstPaint
      key={courseId}
      name="course"
      skeleton={<PageSkeleton kind="course" seed={rowSeed('course', courseId)} />}
    >
      <CoursePage courseId={courseId} communityId={communityId} onBack={back} />
    </FirstPaint>
  );
}
