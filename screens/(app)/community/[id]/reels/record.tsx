import { RecordReel } from '@/features/reels/make/RecordReel';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function RecordReelRoute() {
  const { id, at } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <RecordReel communityId={id} at={at} />
    </TeamPage>
  );
}
