/*
 * Opens the clips maker with its ai flag switched on.
 */
import { Clips } from '@/features/reels/make/Clips';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function AiClips() {
  const { id } = useCommunityParams();
  return <Clips communityId={id} ai />;
}
