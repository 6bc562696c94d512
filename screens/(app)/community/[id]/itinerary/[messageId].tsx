/*
 * Takes a message id from the path to its itinerary, with the stack header hidden meanwhile.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { ToItinerary } from '@/features/hub/kindPosts/ToItinerary';

export default function ItineraryRoute() {
  const { id, messageId } = useLocalSearchParams<{ id: string; messageId: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <ToItinerary communityId={id} messageId={messageId} />
    </>
  );
}
