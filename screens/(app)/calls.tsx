/*
 * Shows the MyCalls list with the stack header turned off.
 */
import { Stack } from 'expo-router';

import { MyCalls } from '@/features/calls/mine/MyCalls';

export default function MyCallsRoute() {
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <MyCalls />
    </>
  );
}
