/*
 * Shows one live session without a stack header, identified by the community and session ids in
 * the path.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { LiveSessionScreen } from '@/features/hub/live/LiveSessionScreen';

export default function LiveSessionRoute() {
  const { id, sessionId } = useLocalSearchParams<{ id: string; sessionId: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <LiveSessionScreen communityId={id} sessionId={sessionId} />
    </>
  );
}
