/*
 * Passes the community and an optional appeal to Moderation. Without a key, a new appeal arrives
 * as a changed prop.
 */
import { useLocalSearchParams } from 'expo-router';

import { Moderation } from '@/features/record/Moderation';

export default function ModerationRoute() {
  const { id, appeal } = useLocalSearchParams<{ id: string; appeal?: string }>();
  return <Moderation communityId={id} appeal={appeal} />;
}
