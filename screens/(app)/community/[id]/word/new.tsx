/*
 * Composes a new word inside ComposeRoute, with the same community id given to wrapper and form.
 */
import { useLocalSearchParams } from 'expo-router';

import { ComposeRoute } from '@/features/niche/compose/ComposeRoute';
import { NewWord } from '@/features/niche/compose/word/NewWord';

export default function NewWordPage() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <ComposeRoute communityId={id}>
      <NewWord communityId={id} />
    </ComposeRoute>
  );
}
