/*
 * Opens the new-class form for the batch whose ids are in the route.
 */
import { NewClass } from '@/features/batches/manage/NewClass';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewClassRoute() {
  const { id, batchId = '' } = useCommunityParams();
  return <NewClass communityId={id} batchId={batchId} />;
}
