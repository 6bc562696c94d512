import { useCommunity } from '@/core/communities/useCommunity';
import { NewSession } from '@/features/sessions/NewSession';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function NewSessionPage() {
  const { id } = useCommunityParams();
  const { data: community } = useCommunity(id);
  return (
    <TeamPage communityId={id}>
      <NewSession communityId={id} communityName={community?.name ?? ''} />
    </TeamPage>
  );
}
