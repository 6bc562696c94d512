/*
 * Lists the batches of the community whose id is in the route.
 */
import { BatchesScreen } from '@/features/batches/list/BatchesScreen';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function BatchesRoute() {
  return <BatchesScreen communityId={useCommunityParams().id} />;
}
