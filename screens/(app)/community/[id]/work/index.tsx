/*
 * Shows the work screen; without a key, it stays mounted when the community changes.
 */
import { WorkScreen } from '@/features/work/creator/WorkScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function Work() {
  const { id } = useCommunityParams();
  return <WorkScreen communityId={id} />;
}
