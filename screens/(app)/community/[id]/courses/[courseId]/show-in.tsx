/*
 * Opens the show-in settings of a course, with back handled by usePaneBack and state reset when
 * the course changes.
 */
import { useLocalSearchParams } from 'expo-router';

import { CourseShowInPhone } from '@/features/courses/settings/CourseShowInPhone';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CourseShowIn() {
  const { id, courseId } = useLocalSearchParams<{ id: string; courseId: string }>();
  return <CourseShowInPhone key={courseId} communityId={id} courseId={courseId} onBack={usePaneBack()} />;
}
