/*
 * Shows the consents page for one batch, taking both ids from the route.
 */
import { Consents } from '@/features/batches/page/MyPages';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ConsentsRoute() {
  const { id, batchId = '' } = useCommunityParams();
  return <Consents communityId={id} batchId={batchId} />;
}
