/*
 * Posts a reel from an asset. Automatic captions need autoCc to be exactly '1'; 'true' gives
 * false.
 */
import { PostReel } from '@/features/reels/make/PostReel';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function PostReelRoute() {
  const { id, assetId = '', autoCc, at } = useCommunityParams();
  return <PostReel communityId={id} assetId={assetId} autoCc={autoCc === '1'} at={at} />;
}
