/*
 * Composes an alert for a new stream inside ComposeRoute, giving the community id to both wrapper
 * and form.
 */
import { useLocalSearchParams } from 'expo-router';

import { ComposeRoute } from '@/features/niche/compose/ComposeRoute';
import { NewStreamAlert } from '@/features/niche/compose/stream/NewStreamAlert';

export default function NewStream() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <ComposeRoute communityId={id}>
      <NewStreamAlert communityId={id} />
    </ComposeRoute>
  );
}
