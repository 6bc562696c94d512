/*
 * Plays one lesson of a course, with back from usePaneBack. The lessonId key remounts the player
 * between lessons, so local player state does not carry over.
 */
import { useLocalSearchParams } from 'expo-router';

import { LessonPlayerView } from '@/features/courses/player/LessonPlayerView';
import { usePaneBack } from '@/shell/usePaneBack';

export default function CommunityLesson() {
  const { id, courseId, lessonId } = useLocalSearchParams<{
    id: string;
    courseId: string;
    lessonId: string;
  }>();
  return (
    <LessonPlayerView
      key={lessonId}
      communityId={id}
      courseId={courseId}
      lessonId={lessonId}
      onBack={usePaneBack()}
    />
  );
}
