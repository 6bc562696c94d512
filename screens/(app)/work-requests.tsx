import { Stack, useLocalSearchParams } from 'expo-router';

import { MyWorkRequestsScreen } from '@/features/work/mine/MyWorkRequestsScreen';

export default function WorkRequestsRoute() {
  const { communityId } = useLocalSearchParams<{ communityId?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <MyWorkRequestsScreen communityId={communityId || undefined} />
    </>
  );
}
