/*
 * Opens the batch form, optionally with an existing batch id or a previous batch id from the URL.
 */
import { NewBatch } from '@/features/batches/manage/NewBatch';
import { useCommunityParams } from '@/shell/communities/communityParams';

export default function NewBatchRoute() {
  const { id, batchId, previousBatchId } = useCommunityParams();
  // The key resets form state when batchId changes, including from none ('new') to a real id.
  return (
    <NewBatch key={batchId ?? 'new'} communityId={id} batchId={batchId} previousBatchId={previousBatchId} />
  );
}
