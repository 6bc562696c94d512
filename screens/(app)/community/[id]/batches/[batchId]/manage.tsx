/*
 * Opens the management screen for one batch, identified by its community and batch ids.
 */
import { ManageBatch } from '@/features/batches/manage/ManageBatch';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ManageBatchRoute() {
  const { id, batchId = '' } = useCommunityParams();
  return <ManageBatch communityId={id} batchId={batchId} />;
}
