import { OrderSettings } from '@/features/work/styles/OrderSettings';
import { useCommunityParams } from '@/shell/communities/communityParams';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function WorkSettingsScreen() {
  const { id } = useCommunityParams();
  return (
    <TeamPage communityId={id}>
      <OrderSettings key={id} communityId={id} />
    </TeamPage>
  );
}
