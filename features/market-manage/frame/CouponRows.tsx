import { useStrings } from '@/core/locale/useStrings';
import { useCoupons } from '@/features/market/sellerReads';
import { Card } from '@/kit/cards/Card';
import { Icon } from '@/kit/icons/Icon';
import { ListRow } from '@/kit/rows/ListRow';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';

import { paneCouponMeta } from './shopWords';
import { useArchiveCoupon } from './useArchiveCoupon';

/** The pane's discounts: live and archived ones in one list. */
export function CouponRows({ communityId }: { communityId: string }) {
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
  return (
    <Card kind="list">
      {query.data.map((coupon, index, all) => (
        <ListRow
          key={coupon.id}
          last={index === all.length - 1}
          icon={coupon.kind === 'automatic' ? 'zap' : 'tag'}
          title={coupon.code ?? market.automatic}
          subtitle={paneCouponMeta(strings, coupon)}
          tag={coupon.archivedAt ? market.archived : market.live}
          tagTone={coupon.archivedAt ? 'line' : 'mint'}
          trailing={<Icon name={coupon.archivedAt ? 'rotate-ccw' : 'archive'} size={18} color="muted" />}
          onPress={() => ask(coupon)}
        />
      ))}
    </Card>
  );
}
