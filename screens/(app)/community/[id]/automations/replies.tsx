/*
 * Shows a community's auto replies, keyed by id so switching community resets local state.
 */
import { useLocalSearchParams } from 'expo-router';

import { AutoReplies } from '@/features/inbox/tools/replies/AutoReplies';

export default function AutoRepliesRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return <AutoReplies key={id} communityId={id} />;
}
