/*
 * Shows the replays page for one batch, with both ids read from the route.
 */
import { Replays } from '@/features/batches/page/MyPages';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ReplaysRoute() {
  const { id, batchId = '' } = useCommunityParams();
  return <Replays communityId={id} batchId={batchId} />;
}
