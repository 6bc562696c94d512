/*
 * Shows one order on the managing side, remounted when the order id changes.
 */
import { useLocalSearchParams } from 'expo-router';

import { OrderPhone } from '@/features/market-manage/orders/OrderPhone';

export default function OrderDetail() {
  const { id, orderId } = useLocalSearchParams<{ id: string; orderId: string }>();
  return <OrderPhone key={orderId} communityId={id} orderId={orderId} />;
}
