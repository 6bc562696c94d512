import { useLocalSearchParams } from 'expo-router';

import { CommunityReelsScreen } from '@/features/reels/CommunityReelsScreen';

export default function CommunityReelsRoute() {
  const { id, reelId } = useLocalSearchParams<{ id: string; reelId?: string }>();
  return <CommunityReelsScreen communityId={id} reelId={reelId} />;
}
