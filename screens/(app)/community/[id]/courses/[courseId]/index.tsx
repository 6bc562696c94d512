/*
 * Shows a course page, with back handled by usePaneBack; a new courseId remounts it with fresh
 * state.
 */
import { useLocalSearchParams } from 'expo-router';

import { CoursePage } from '@/features/courses/page/CoursePage';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CommunityCourse() {
  const { id, courseId } = useLocalSearchParams<{ id: string; courseId: string }>();
  return <CoursePage key={courseId} courseId={courseId} communityId={id} onBack={usePaneBack()} />;
}
