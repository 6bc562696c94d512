/*
 * Lists the market's orders for managing, with an optional tab from the link.
 */
import { useLocalSearchParams } from 'expo-router';

import { OrdersPhone } from '@/features/market-manage/orders/OrdersPhone';

export default function MarketOrders() {
  const { id, tab } = useLocalSearchParams<{ id: string; tab?: string }>();
  return <OrdersPhone communityId={id} tab={tab} />;
}
