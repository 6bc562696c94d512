/*
 * Tracks a buyer's order with the header hidden. The order id is the key, so a different order
 * starts with fresh state.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { OrderTrackingView } from '@/features/market/tracking/OrderTrackingView';

export default function OrderTracking() {
  const { id, orderId } = useLocalSearchParams<{ id: string; orderId: string }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <OrderTrackingView key={orderId} communityId={id} orderId={orderId} />
    </>
  );
}
