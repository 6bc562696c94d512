import type { Coupon } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { useCoupons } from '@/features/market/sellerReads';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';

import { couponMeta, couponValue } from './shopWords';
import { useArchiveCoupon } from './useArchiveCoupon';

export function DiscountsPhone({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const { market, manageTab } = strings;
  const query = useCoupons(communityId);
  const ask = useArchiveCoupon(communityId);
  if (!query.data?.length) {
    const { noDiscounts, noDiscountsBody } = manageTab.shop;
    return (
      <ListState
        query={query}
        empty={<EmptyState kitIcon="tag" title={noDiscounts} body={noDiscountsBody} />}
      />
    );
  }

  const cardOf = (coupons: Coupon[]) =>
    coupons.length > 0 ? (
      <Card kind="list">
        {coupons.map((coupon) => (
          <Row
            key={coupon.id}
            wrap
            leading={<KitTile icon={coupon.kind === 'automatic' ? 'zap' : 'tag'} size={44} />}
            title={coupon.code ?? market.automatic}
            meta={couponMeta(strings, coupon)}
            right={<Text weight="bold">{couponValue(coupon)}</Text>}
            onPress={() => ask(coupon)}
          />
        ))}
      </Card>
    ) : null;
  const archived = query.data.filter(({ archivedAt }) => archivedAt);
  return (
    <Stack>
      {cardOf(query.data.filter(({ archivedAt }) => !archivedAt))}
      {archived.length > 0 ? <SectionLabel text={market.archived} /> : null}
      {cardOf(archived)}
    </Stack>
  );
}
