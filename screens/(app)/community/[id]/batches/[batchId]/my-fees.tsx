/*
 * Shows the my-fees page for one batch, with both ids read from the route.
 */
import { MyFees } from '@/features/batches/page/MyFees';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function MyFeesRoute() {
  const { id, batchId = '' } = useCommunityParams();
  return <MyFees communityId={id} batchId={batchId} />;
}
