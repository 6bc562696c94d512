/*
 * Shows one order as a whole page, reading it by its id; until it is there, a loading page takes
 * the error and the retry.
 */
import { useStrings } from '@/core/locale/useStrings';
import { useManageOrder } from '@/features/market/sellerReads';
import { ManagePageLoading } from '@/features/studio/ManagePageLoading';

import { OrderView } from './OrderView';

export function OrderPhone({ communityId, orderId }: { communityId: string; orderId: string }) {
  const { title } = useStrings().community.sell.orders;
  const { data: order, error, refetch } = useManageOrder(communityId, orderId);
  // Goes by the data and not by the error, so an error that comes beside an order does not hide
  // it.
  if (!order)
    return (
      <ManagePageLoading
        title={title}
        communityId={communityId}
        error={error}
        onRetry={() => void refetch()}
      />
    );
  return <OrderView communityId={communityId} order={order} />;
}
