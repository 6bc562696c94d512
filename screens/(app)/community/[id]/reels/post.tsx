import { PostReel } from '@/features/reels/make/PostReel';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function PostReelRoute() {
  const { id, assetId = '', autoCc, at } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <PostReel communityId={id} assetId={assetId} autoCc={autoCc === '1'} at={at} />
    </TeamPage>
  );
}
