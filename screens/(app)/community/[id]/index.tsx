import { Stack, useLocalSearchParams } from 'expo-router';

import { CommunityDoor } from '@/features/community/CommunityDoor';

export default function CommunityPageRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <CommunityDoor id={id} />
    </>
  );
}
