import { Stack } from 'expo-router';

import { PasteLink } from '@/auth/paste/PasteLink';

export default function PasteLinkRoute() {
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <PasteLink />
    </>
  );
}
