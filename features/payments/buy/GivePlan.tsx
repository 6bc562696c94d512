import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

/** Whoever pays here pays for themselves, month after month: this leads to the gift, which is paid once. */
export function GivePlan({ communityId, productId }: { communityId: string; productId: string }) {
  const router = useRouter();
  const { bag } = useStrings().community.shop;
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
