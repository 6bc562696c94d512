import { Stack } from 'expo-router';

import { Notify } from '@/auth/onboarding/Notify';

export default function NotifyRoute() {
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <Notify />
    </>
  );
}
