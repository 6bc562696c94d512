import { Stack, useLocalSearchParams } from 'expo-router';

import { HubPlaceScreen } from '@/features/hub/places/HubPlaceScreen';

export default function HubPlaceRoute() {
  const { section, title } = useLocalSearchParams<{ section: string; title?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <HubPlaceScreen section={section} title={title} />
    </>
  );
}
