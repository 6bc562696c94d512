/*
 * Composes a new quiz inside ComposeRoute; wrapper and form each receive the community id from the
 * route.
 */
import { useLocalSearchParams } from 'expo-router';

import { ComposeRoute } from '@/features/niche/compose/ComposeRoute';
import { NewQuiz } from '@/features/niche/compose/quiz/NewQuiz';

export default function NewQuizPage() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <ComposeRoute communityId={id}>
      <NewQuiz communityId={id} />
    </ComposeRoute>
  );
}
