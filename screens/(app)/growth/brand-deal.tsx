import { Stack, useLocalSearchParams } from 'expo-router';

import { BrandDealDetail } from '@/features/growth/deals/BrandDealDetail';

export default function BrandDealRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <BrandDealDetail id={id} />
    </>
  );
}
