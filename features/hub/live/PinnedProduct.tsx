import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { marketProductQuery } from '@/core/queries/market';
import { useScreenPoll } from '@/core/realtime/polling';
import { ProductRow } from '@/features/market/kit/ProductRow';
import { Card } from '@/kit/cards/Card';

/** What the host shows while the session runs. */
export function PinnedProduct({ communityId, productId }: { communityId: string; productId: string }) {
  const router = useRouter();
  const product = useQuery({
    ...marketProductQuery(communityId, productId),
    // It sells out while people watch, and more of it may come.
    refetchInterval: useScreenPoll(20_000),
  }).data;
  if (!product) return null;
  return (
    <Card kind="list">
      <ProductRow
        product={product}
        onPress={() =>
          router.push({ pathname: '/(app)/buy/[productId]', params: { productId, communityId } })
        }
      />
    </Card>
  );
}
