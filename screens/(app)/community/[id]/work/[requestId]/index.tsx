/*
 * Shows one work request with the stack header hidden. Only the screen is keyed, so a new
 * requestId leaves the header options mounted.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { WorkRequestScreen } from '@/features/work/request/WorkRequestScreen';

export default function WorkRequestRoute() {
  const { id, requestId } = useLocalSearchParams<{ id: string; requestId: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <WorkRequestScreen key={requestId} communityId={id} requestId={requestId} />
    </>
  );
}
