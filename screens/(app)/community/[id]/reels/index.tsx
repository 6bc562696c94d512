import { useLocalSearchParams } from 'expo-router';

import { useIsTeam } from '@/core/communities/useIsTeam';
import { CommunityReelsScreen } from '@/features/reels/CommunityReelsScreen';
import { ReelsTab } from '@/features/reels/make/ReelsTab';

/** The team looks after its reels here; everybody else, and whoever follows a link to one, watches. */
export default function CommunityReelsRoute() {
  const { id, reelId } = useLocalSearchParams<{ id: string; reelId?: string }>();
  const isTeam = useIsTeam(id);
  if (!reelId && isTeam) return <ReelsTab communityId={id} />;
  return <CommunityReelsScreen communityId={id} reelId={reelId} />;
}
