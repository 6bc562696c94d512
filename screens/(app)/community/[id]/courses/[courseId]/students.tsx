/*
 * Lists a course's students, with back handled by usePaneBack; the courseId key resets local state
 * for another course.
 */
import { useLocalSearchParams } from 'expo-router';

import { CourseStudentsPhone } from '@/features/courses/students/CourseStudentsPhone';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CourseStudents() {
  const { id, courseId } = useLocalSearchParams<{ id: string; courseId: string }>();
  return <CourseStudentsPhone key={courseId} communityId={id} courseId={courseId} onBack={usePaneBack()} />;
}
