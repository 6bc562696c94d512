/*
 * Opens the shipping screen for a work request, with local state dropped when requestId changes.
 */
import { WorkShipScreen } from '@/features/work/creator/WorkShipScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function WorkShip() {
  const { id, requestId = '' } = useCommunityParams();
  return <WorkShipScreen key={requestId} communityId={id} requestId={requestId} />;
}
