/*
 * Shows a community's events hub without a stack header, passing on an optional, unchecked kind
 * from the query.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { EventsHubView } from '@/features/events/hub/EventsHubView';

export default function EventsHub() {
  const { id, kind } = useLocalSearchParams<{ id: string; kind?: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <EventsHubView communityId={id} kind={kind} />
    </>
  );
}
