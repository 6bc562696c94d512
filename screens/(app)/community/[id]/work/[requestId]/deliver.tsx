/*
 * Opens the delivery screen for a work request, remounting when the request changes so entries
 * stay apart.
 */
import { WorkDeliverScreen } from '@/features/work/creator/WorkDeliverScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function WorkDeliver() {
  const { id, requestId = '' } = useCommunityParams();
  return <WorkDeliverScreen key={requestId} communityId={id} requestId={requestId} />;
}
