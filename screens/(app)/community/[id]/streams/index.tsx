/*
 * Lists a community's streams. The stack header is hidden through Stack.Screen options set beside
 * the page.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { StreamsPage } from '@/features/niche/compose/stream/StreamsPage';

export default function Streams() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <StreamsPage communityId={id} />
    </>
  );
}
