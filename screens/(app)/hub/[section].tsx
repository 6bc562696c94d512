import { Stack, useLocalSearchParams } from 'expo-router';

import { HubPlaceScreen } from '@/features/hub/places/HubPlaceScreen';

export default function HubPlaceRoute() {
  const params = useLocalSearchParams<{ section: string; title?: string; communityId?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <HubPlaceScreen {...params} />
    </>
  );
}
