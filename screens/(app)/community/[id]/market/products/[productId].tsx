/*
 * Shows a product inside the owner preview wrapper, with the stack header hidden.
 */
import { Stack, useLocalSearchParams } from 'expo-router';

import { PhoneProduct } from '@/features/market/product/PhoneProduct';
import { OwnerPreview } from '@/features/payments/owner/OwnerPreview';

type Params = { id: string; productId: string; coupon?: string; preview?: string };

export default function ProductPage() {
  // The coupon is forwarded as it came. Preview is on only for the exact text '1', so 'true'
  // leaves it off.
  const { id, productId, coupon, preview } = useLocalSearchParams<Params>();
  return (
    <OwnerPreview communityId={id} asked>
      <Stack.Screen options={{ headerShown: false }} />
      <PhoneProduct communityId={id} productId={productId} coupon={coupon} isPreview={preview === '1'} />
    </OwnerPreview>
  );
}
