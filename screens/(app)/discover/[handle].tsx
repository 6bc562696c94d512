import { Redirect, Stack, useLocalSearchParams } from 'expo-router';

import { PublicCommunityView } from '@/auth/community/PublicCommunityView';
import { useMyCommunities } from '@/core/communities/useMyCommunities';

export default function PublicCommunityRoute() {
  const { handle, event, reel } = useLocalSearchParams<{ handle: string; event?: string; reel?: string }>();
  const { all } = useMyCommunities();
  const mine = all.find((community) => community.handle === handle.toLowerCase());
  // A shared reel plays for members; everybody else finds the way in here.
  if (reel && mine)
    return (
      <Redirect href={{ pathname: '/(app)/(tabs)/reels', params: { reelId: reel, communityId: mine.id } }} />
    );
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <PublicCommunityView handle={handle} eventId={event} />
    </>
  );
}
