import { Stack, useLocalSearchParams } from 'expo-router';

import { ownRoute } from '@/auth/landing/ownRoute';
import { Topics } from '@/auth/onboarding/Topics';

export default function TopicsRoute() {
  const { then } = useLocalSearchParams();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <Topics then={ownRoute(then, '/(app)/discover')} />
    </>
  );
}
