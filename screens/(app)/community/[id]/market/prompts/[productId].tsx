import { useLocalSearchParams } from 'expo-router';

import { ProductPrompts } from '@/features/market-manage/products/prompts/ProductPrompts';
import { TeamPage } from '@/shell/frame/TeamOnly';

export default function ProductPromptsRoute() {
  const { id, productId } = useLocalSearchParams<{ id: string; productId: string }>();
  return (
    <TeamPage communityId={id}>
      <ProductPrompts key={productId} communityId={id} productId={productId} />
    </TeamPage>
  );
}
