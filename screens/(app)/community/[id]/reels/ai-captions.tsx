import { AiCaptions } from '@/features/reels/make/AiCaptions';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function AiCaptionsRoute() {
  const { id, reelId = '' } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <AiCaptions communityId={id} reelId={reelId} />
    </TeamPage>
  );
}
