/*
 * Shows the horoscope page without a stack header. The link's period is passed as the first one to
 * show and may be absent.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { HoroscopePage } from '@/features/niche/horoscope/HoroscopePage';

export default function HoroscopeRoute() {
  const { id, period } = useLocalSearchParams<{ id: string; period?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <HoroscopePage communityId={id} firstPeriod={period} />
    </>
  );
}
