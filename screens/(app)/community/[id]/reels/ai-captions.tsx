/*
 * Opens AI captions for a reel; the default keeps reelId a string when absent.
 */
import { AiCaptions } from '@/features/reels/make/AiCaptions';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function AiCaptionsRoute() {
  const { id, reelId = '' } = useCommunityParams();
  return <AiCaptions communityId={id} reelId={reelId} />;
}
