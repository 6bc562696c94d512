import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { giftOptionsQuery } from '@/core/queries/market';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

/**
 * Whoever pays here pays for themselves, month after month: this leads to the gift, which is paid once. Not every plan can
 * be given: the one for the community itself is its members' own.
 */
export function GivePlan({ communityId, productId }: { communityId: string; productId: string }) {
  const router = useRouter();
  const { bag } = useStrings().community.shop;
  const options = useQuery(giftOptionsQuery(communityId)).data;
  if (!options?.plans.some((plan) => plan.productId === productId)) return null;
  return (
    <Card kind="list">
      <Row
        leading={<KitTile icon="gift" size={40} />}
        title={bag.gift}
        meta={bag.giftLine}
        chevron
        wrap
        onPress={() => router.push(toHref(`/community/${communityId}/market/gift?plan=${productId}`))}
      />
    </Card>
  );
}
