/*
 * Records a reel, passing the optional at value through unchanged as a string.
 */
import { RecordReel } from '@/features/reels/make/RecordReel';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function RecordReelRoute() {
  const { id, at } = useCommunityParams();
  return <RecordReel communityId={id} at={at} />;
}
