/*
 * Shows checkout with the header hidden. Step, coupon, only and paid are optional and reach the
 * view as raw text, so it must interpret them itself.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { CheckoutView } from '@/features/market/checkout/CheckoutView';

export default function CheckoutRoute() {
  const { id, step, coupon, only, paid } = useLocalSearchParams<{
    id: string;
    step?: string;
    coupon?: string;
    only?: string;
    paid?: string;
  }>();
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <CheckoutView communityId={id} step={step} coupon={coupon} only={only} paid={paid} />
    </>
  );
}
