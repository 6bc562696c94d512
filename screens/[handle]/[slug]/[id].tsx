import { Stack, useLocalSearchParams } from 'expo-router';

import { SharedItemLink } from '@/auth/links/SharedItemLink';

export default function SharedItemLinkRoute() {
  const { ref, ...link } = useLocalSearchParams<{ handle: string; slug: string; id: string; ref?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <SharedItemLink {...link} refCode={ref} />
    </>
  );
}
