/*
 * Opens the bundle builder, passing on a product id when the link names one.
 */
import { useLocalSearchParams } from 'expo-router';

import { BundleBuilder } from '@/features/market-manage/offers/bundles/BundleBuilder';

export default function BundleRoute() {
  const { id, productId } = useLocalSearchParams<{ id: string; productId?: string }>();
  return <BundleBuilder communityId={id} productId={productId} />;
}
