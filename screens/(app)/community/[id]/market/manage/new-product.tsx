import { useLocalSearchParams } from 'expo-router';

import { EditProductView } from '@/features/market-manage/products/editor/EditProductView';

export default function NewProduct() {
  const { id, productId } = useLocalSearchParams<{ id: string; productId?: string }>();
  return <EditProductView communityId={id} productId={productId} />;
}
