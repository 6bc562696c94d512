/*
 * Shows one activity, addressed by community and message id, with an optional group id from the
 * query and no stack header.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { ActivityPage } from '@/features/niche/activity/ActivityPage';

export default function ActivityRoute() {
  const { id, messageId, groupId } = useLocalSearchParams<{
    id: string;
    messageId: string;
    groupId?: string;
  }>();
  // The key remounts the page when messageId changes, so no local state carries over between
  // activities.
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <ActivityPage key={messageId} communityId={id} messageId={messageId} groupId={groupId} />
    </>
  );
}
