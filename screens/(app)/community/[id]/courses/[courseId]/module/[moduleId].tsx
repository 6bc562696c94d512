/*
 * Opens the editor for one course module, with back from usePaneBack. The moduleId key remounts
 * it, so state from one module never shows in another.
 */
import { useLocalSearchParams } from 'expo-router';

import { CourseModulePhone } from '@/features/courses/editor/CourseModulePhone';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CourseModule() {
  const { id, courseId, moduleId } = useLocalSearchParams<{
    id: string;
    courseId: string;
    moduleId: string;
  }>();
  return (
    <CourseModulePhone
      key={moduleId}
      communityId={id}
      courseId={courseId}
      moduleId={moduleId}
      onBack={usePaneBack()}
    />
  );
}
