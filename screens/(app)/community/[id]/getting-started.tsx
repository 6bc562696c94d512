/*
 * Shows the getting-started view, remounted per community so its local state does not carry over.
 */
import { GettingStartedView } from '@/features/studio/start/GettingStartedView';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function GettingStarted() {
  const { id } = useCommunityParams();
  return <GettingStartedView key={id} communityId={id} />;
}
