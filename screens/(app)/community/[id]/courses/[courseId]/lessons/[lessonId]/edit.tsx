/*
 * Opens the editor for one lesson, optionally given a module id and a starting kind from the
 * query, and remounts it per lesson.
 */
import { useLocalSearchParams } from 'expo-router';

import { LESSON_KIND_ORDER } from '@/features/courses/lesson-editor/lessonDraft';
import { LessonEditPhone } from '@/features/courses/lesson-editor/LessonEditPhone';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CourseLessonEdit() {
  const { id, courseId, lessonId, module, kind } = useLocalSearchParams<{
    id: string;
    courseId: string;
    lessonId: string;
    module?: string;
    kind?: string;
  }>();
  const back = usePaneBack();
  // The find narrows a free URL string to a known lesson kind; an absent or unrecognised kind
  // gives undefined, so no unchecked value reaches the editor.
  return (
    <LessonEditPhone
      key={lessonId}
      communityId={id}
      courseId={courseId}
      lessonId={lessonId}
      moduleId={module}
      initialKind={LESSON_KIND_ORDER.find((each) => each === kind)}
      onBack={back}
    />
  );
}
