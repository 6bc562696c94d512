import { GettingStartedView } from '@/features/studio/start/GettingStartedView';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function GettingStarted() {
  const { id } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <GettingStartedView key={id} communityId={id} />
    </TeamPage>
  );
}
