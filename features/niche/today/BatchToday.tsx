import { BatchWidget } from '../widgets/BatchWidget';
import { useBatchWidget } from '../widgets/useBatchWidget';

/** The member's batch: this month's attendance and the fee. */
export function BatchToday({ communityId }: { communityId: string }) {
  const data = useBatchWidget(communityId);
  return data && <BatchWidget communityId={communityId} data={data} />;
}
