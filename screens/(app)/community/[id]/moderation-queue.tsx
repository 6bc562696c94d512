/*
 * Shows the moderation queue on the tab named in the route; a different tab remounts it.
 */
import { useLocalSearchParams } from 'expo-router';

import { ModerationQueue } from '@/features/desk/ModerationQueue';

export default function ModerationQueueRoute() {
  const { id, tab } = useLocalSearchParams<{ id: string; tab?: string }>();
  return <ModerationQueue key={tab} communityId={id} tab={tab} />;
}
