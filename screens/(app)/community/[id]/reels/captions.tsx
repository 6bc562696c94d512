import { ReelCaptions } from '@/features/reels/make/ReelCaptions';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function ReelCaptionsRoute() {
  const { id, reelId } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <ReelCaptions communityId={id} reelId={reelId} />
    </TeamPage>
  );
}
