/*
 * Opens a course's settings, with back handled by usePaneBack; the courseId key stops local state
 * passing between courses.
 */
import { useLocalSearchParams } from 'expo-router';

import { CourseSettingsPhone } from '@/features/courses/settings/CourseSettingsPhone';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CourseSettings() {
  const { id, courseId } = useLocalSearchParams<{ id: string; courseId: string }>();
  return <CourseSettingsPhone key={courseId} communityId={id} courseId={courseId} onBack={usePaneBack()} />;
}
