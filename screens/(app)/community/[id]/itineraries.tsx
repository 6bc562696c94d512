/*
 * Shows a community's itinerary posts with no stack header. OfMyCommunity takes the id and
 * supplies the community's props through a render function, so the page needs no lookup.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { HubKindPostsPage } from '@/features/hub/kindPosts/HubKindPostsPage';
import { OfMyCommunity } from '@/features/hub/places/OfMyCommunity';

export default function ItinerariesRoute() {
  const { id } = useLocalSearchParams<{ id: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <OfMyCommunity communityId={id}>
        {(community) => <HubKindPostsPage {...community} place="itineraries" />}
      </OfMyCommunity>
    </>
  );
}
