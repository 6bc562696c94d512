import { NewAlert } from '@/features/alertPosts/form/NewAlert';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewAlertRoute() {
  const { id, kind } = useCommunityParams();
  return <NewAlert key={kind ?? 'any'} communityId={id} kind={kind} />;
}
