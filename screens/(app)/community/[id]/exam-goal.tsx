/*
 * Renders the exam goal page inside the compose wrapper, giving both the same community id so they
 * refer to one community.
 */
import { useLocalSearchParams } from 'expo-router';

import { ComposeRoute } from '@/features/niche/compose/ComposeRoute';
import { ExamGoalPage } from '@/features/niche/exam/ExamGoalPage';

export default function ExamGoalRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <ComposeRoute communityId={id}>
      <ExamGoalPage communityId={id} />
    </ComposeRoute>
  );
}
