import { useStrings } from '@/core/locale/useStrings';
import { useManageOrder } from '@/features/market/sellerReads';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';

import { OrderSteps } from './OrderSteps';
import { ReturnDecision } from './ReturnDecision';
import { ReturnWaiting } from './ReturnWaiting';

/** One order as its seller sees it: its steps, or its return while that is open. */
export function OrderPhone({ communityId, orderId }: { communityId: string; orderId: string }) {
  const { title } = useStrings().community.sell.orders;
  const { data: order, error, refetch } = useManageOrder(communityId, orderId);
  if (!order)
    return (
      <ManagePageLoading
        title={title}
        communityId={communityId}
        error={error}
        onRetry={() => void refetch()}
      />
    );
  const back = order.status === 'return_requested' ? order.return : null;
  if (back?.status === 'requested')
    return <ReturnDecision communityId={communityId} order={order} back={back} />;
  if (back?.status === 'approved')
    return <ReturnWaiting communityId={communityId} order={order} back={back} />;
  return <OrderSteps communityId={communityId} order={order} />;
}
