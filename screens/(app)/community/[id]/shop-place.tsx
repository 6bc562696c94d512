/*
 * Shows the community's shop place with the stack header hidden, so the page fills that space.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { ShopPlace } from '@/features/market/place/ShopPlace';

export default function ShopPlacePage() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <ShopPlace communityId={id} />
    </>
  );
}
