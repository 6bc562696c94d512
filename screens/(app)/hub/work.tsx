import { Stack } from 'expo-router';

import { HubWorkScreen } from '@/features/hub/places/HubWorkScreen';

export default function HubWorkRoute() {
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <HubWorkScreen />
    </>
  );
}
