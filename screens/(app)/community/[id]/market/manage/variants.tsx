/*
 * Opens the variants view; the product id is optional and may arrive undefined.
 */
import { useLocalSearchParams } from 'expo-router';

import { VariantsView } from '@/features/market-manage/products/variants/VariantsView';

export default function ProductVariants() {
  const { id, productId } = useLocalSearchParams<{ id: string; productId?: string }>();
  return <VariantsView communityId={id} productId={productId} />;
}
