/*
 * Opens a quiz lesson in one of two editors: a pane for an existing quiz on a wide layout, and the
 * phone editor for compact layouts and every new quiz.
 */
import { Stack } from 'expo-router';
import { useState } from 'react';

import { CourseQuizPhone } from '@/features/courses/quiz-builder/CourseQuizPhone';
import { QuizPane } from '@/features/courses/quiz-builder/QuizPane';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { useLayout } from '@/shell/frame/useLayout';
import { usePaneBack } from '@/shell/usePaneBack';

export default function QuizLesson() {
  const { id, courseId = '', lessonId = '', module, title, preview, drip } = useCommunityParams();
  const back = usePaneBack();
  // As the page opened: turning the phone must not swap the editor, and the questions with it.
  const [isCompact] = useState(useLayout().isCompact);
  // The path segment 'new' takes the place of a real lesson id.
  const isNew = lessonId === 'new';
  const quiz = { communityId: id, courseId, lessonId, onBack: back };
  if (!isCompact && !isNew)
    return (
      <>
        <Stack.Screen options={{ headerShown: false }} />
        <QuizPane {...quiz} topInset />
      </>
    );
  // Finishing a new quiz calls back twice, and an existing one once; the plain onBack in quiz
  // steps back a single time either way.
  const done = () => {
    back();
    if (isNew) back();
  };
  return (
    <CourseQuizPhone
      key={lessonId}
      {...quiz}
      moduleId={module}
      newTitle={title}
      newPreview={preview === '1'}
      newDrip={drip}
      onDone={done}
    />
  );
}
