import { Redirect, Stack, useLocalSearchParams } from 'expo-router';

import { BrandPipeline } from '@/features/growth/deals/BrandPipeline';

export default function BrandDealsRoute() {
  const { open, c } = useLocalSearchParams<{ open?: string; c?: string }>();
  if (open) return <Redirect href={{ pathname: '/(app)/growth/brand-deal', params: { id: open } }} />;
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <BrandPipeline c={c} />
    </>
  );
}
