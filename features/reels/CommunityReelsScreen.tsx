import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MemberReelsFeed } from './MemberReelsFeed';

/** The reels of one community, over its page. */
export function CommunityReelsScreen({ communityId, reelId }: { communityId: string; reelId?: string }) {
  const { top } = useSafeAreaInsets();
  return <MemberReelsFeed tab={false} top={top} startAtReelId={reelId} startCommunityId={communityId} />;
}
