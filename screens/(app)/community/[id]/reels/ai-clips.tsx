import { Clips } from '@/features/reels/make/Clips';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function AiClips() {
  const { id } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <Clips communityId={id} ai />
    </TeamPage>
  );
}
