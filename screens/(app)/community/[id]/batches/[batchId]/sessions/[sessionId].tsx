/*
 * Shows a single class, addressed by its community, batch and session ids together.
 */
import { ClassPage } from '@/features/batches/manage/EditClass';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function ClassRoute() {
  const { id, batchId = '', sessionId = '' } = useCommunityParams();
  return <ClassPage communityId={id} batchId={batchId} sessionId={sessionId} />;
}
