/*
 * Composes a new post inside ComposeRoute, the wrapper shared with the poll, quiz, word and stream
 * routes.
 */
import { useLocalSearchParams } from 'expo-router';

import { ComposeRoute } from '@/features/niche/compose/ComposeRoute';
import { NewPost } from '@/features/niche/compose/NewPost';

export default function NewPostRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <ComposeRoute communityId={id}>
      <NewPost communityId={id} />
    </ComposeRoute>
  );
}
