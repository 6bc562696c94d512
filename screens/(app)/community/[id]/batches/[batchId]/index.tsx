/*
 * Shows one batch; adding join=1 to the URL sets joinNow, and other values leave it false.
 */
import { BatchPage } from '@/features/batches/page/BatchPage';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function BatchRoute() {
  const { id, batchId = '', join } = useCommunityParams();
  return <BatchPage communityId={id} batchId={batchId} joinNow={join === '1'} />;
}
