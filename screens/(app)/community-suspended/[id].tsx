/*
 * Shows the suspended page without a stack header, passing the path's id on as the community id.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { SuspendedPage } from '@/features/community/suspended/SuspendedPage';

export default function CommunitySuspended() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <SuspendedPage communityId={id} />
    </>
  );
}
