import { Stack, useLocalSearchParams } from 'expo-router';

import { Market } from '@/features/market/shop/Market';

export default function MarketRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <Market communityId={id} />
    </>
  );
}
