import { Stack } from 'expo-router';

import { ScanToJoin } from '@/auth/scan/ScanToJoin';

export default function ScanToJoinRoute() {
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <ScanToJoin />
    </>
  );
}
