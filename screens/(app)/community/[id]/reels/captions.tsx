/*
 * Opens captions for a reel; unlike ai-captions, a missing reelId stays undefined here.
 */
import { ReelCaptions } from '@/features/reels/make/ReelCaptions';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ReelCaptionsRoute() {
  const { id, reelId } = useCommunityParams();
  return <ReelCaptions communityId={id} reelId={reelId} />;
}
