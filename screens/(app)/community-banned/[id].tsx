/*
 * Shows the banned page without a stack header, passing the path's id segment on as a handle.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { BannedPage } from '@/features/community/suspended/BannedPage';

export default function CommunityBanned() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <BannedPage handle={id} />
    </>
  );
}
