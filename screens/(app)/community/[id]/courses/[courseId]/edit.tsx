/*
 * Opens the course editor, with back handled by usePaneBack; the key gives each course its own
 * fresh editor state.
 */
import { useLocalSearchParams } from 'expo-router';

import { CourseEditPhone } from '@/features/courses/editor/CourseEditPhone';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CourseEdit() {
  const { id, courseId } = useLocalSearchParams<{ id: string; courseId: string }>();
  return <CourseEditPhone key={courseId} communityId={id} courseId={courseId} onBack={usePaneBack()} />;
}
