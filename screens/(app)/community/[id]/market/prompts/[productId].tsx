/*
 * Shows a product's prompts from the route's community and product ids. Keying by productId
 * remounts ProductPrompts when the product changes.
 */
import { useLocalSearchParams } from 'expo-router';

import { ProductPrompts } from '@/features/market-manage/products/prompts/ProductPrompts';

export default function ProductPromptsRoute() {
  const { id, productId } = useLocalSearchParams<{ id: string; productId: string }>();
  return <ProductPrompts key={productId} communityId={id} productId={productId} />;
}
