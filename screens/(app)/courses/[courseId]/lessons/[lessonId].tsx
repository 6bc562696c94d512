import { useLocalSearchParams } from 'expo-router';

import { LessonPlayerView } from '@/features/courses/player/LessonPlayerView';
import { usePaneBack } from '@/shell/usePaneBack';

/** For students who are in none of the course's communities. */
export default function LessonScreen() {
  const { courseId, lessonId } = useLocalSearchParams<{ courseId: string; lessonId: string }>();
  return <LessonPlayerView key={lessonId} courseId={courseId} lessonId={lessonId} onBack={usePaneBack()} />;
}
