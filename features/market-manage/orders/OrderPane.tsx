/*
 * Reads one order by its id and shows it under a bar of its own. The bar is built before the order
 * is there, so the loading screen and the finished view share it. OrderView gets it in `pane`,
 * along with the error state that is kept here.
 */
import { type ReactNode, useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { useManageOrder } from '@/features/market/sellerReads';
import { orderNumber } from '@/features/market/tracking/orderNumber';
import { Screen } from '@/kit/page/Screen';
import { ListState } from '@/kit/states/ListState';
import { PaneBar } from '@/kit/top/PaneBar';

import { OrderView } from './OrderView';

interface OrderPaneProps {
  communityId: string;
  orderId: string;
  onBack: () => void;
  right?: ReactNode;
}

/** The order that is open beside the board. */
export function OrderPane({ communityId, orderId, onBack, right }: OrderPaneProps) {
  const { market, community } = useStrings();
  const query = useManageOrder(communityId, orderId);
  const [error, onError] = useState<string | null>(null);
  const order = query.data;
  const { crumb } = community.sell.order;
  // Until there is an order the crumb is the title; after that it moves to the subtitle and the
  // order's number takes its place.
  const bar = (
    <PaneBar
      title={order ? market.orderTitle(orderNumber(order)) : crumb}
      subtitle={order && crumb}
      topInset={false}
      onBack={onBack}
      right={right}
    />
  );
  if (order) return <OrderView communityId={communityId} order={order} pane={{ bar, error, onError }} />;
  return (
    <Screen blooms={false} bar={bar}>
      <ListState query={query} />
    </Screen>
  );
}
