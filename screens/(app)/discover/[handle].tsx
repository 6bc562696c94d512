import { Stack, useLocalSearchParams } from 'expo-router';

import { PublicCommunityView } from '@/auth/community/PublicCommunityView';

export default function PublicCommunityRoute() {
  const { handle, event } = useLocalSearchParams<{ handle: string; event?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <PublicCommunityView handle={handle} eventId={event} />
    </>
  );
}
