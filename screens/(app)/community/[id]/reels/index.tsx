import { useLocalSearchParams } from 'expo-router';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { CommunityReelsScreen } from '@/features/reels/CommunityReelsScreen';
import { ReelsTab } from '@/features/reels/make/ReelsTab';

/** The team looks after its reels here; everybody else, and whoever follows a link to one, watches. */
export default function CommunityReelsRoute() {
  const { id, reelId } = useLocalSearchParams<{ id: string; reelId?: string }>();
  const role = useMyCommunities().all.find((each) => each.id === id)?.role;
  if (!reelId && (role === 'creator' || role === 'moderator')) return <ReelsTab communityId={id} />;
  return <CommunityReelsScreen communityId={id} reelId={reelId} />;
}
