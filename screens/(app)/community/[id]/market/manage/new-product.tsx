/*
 * Uses the product editor for this route; the product id and category are both optional, so it can
 * open with neither.
 */
import { useLocalSearchParams } from 'expo-router';

import { EditProductView } from '@/features/market-manage/products/editor/EditProductView';

type Params = { id: string; productId?: string; category?: string };

export default function NewProduct() {
  const { id, productId, category } = useLocalSearchParams<Params>();
  return <EditProductView communityId={id} productId={productId} category={category} />;
}
