import { useMutation, useQueryClient } from '@tanstack/react-query';

import type { Coupon } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { errorText } from '@/core/api/errorText';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { couponsQuery } from '@/core/queries/market';
import { useCoupons } from '@/features/market/sellerReads';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';

import { couponMeta, couponValue } from './shopWords';

/** Asks, then archives a live discount or restores an archived one. */
function useArchiveCoupon(communityId: string) {
  const strings = useStrings();
  const { market, common } = strings;
  const client = useQueryClient();
  const { mutate } = useMutation({
    mutationFn: ({ couponId, archived }: { couponId: string; archived: boolean }) =>
      answerOf(
        api.PATCH('/v1/communities/{communityId}/market/manage/coupons/{couponId}', {
          params: { path: { communityId, couponId } },
          body: { archived },
        }),
      ),
    onSuccess: (saved) =>
      client.setQueryData(couponsQuery(communityId).queryKey, (coupons) =>
        coupons?.map((coupon) => (coupon.id === saved.id ? saved : coupon)),
      ),
    onError: (error) => showToast(errorText(error, strings)),
  });
  return ({ id, code, archivedAt }: Coupon) => {
    const archived = !archivedAt;
    const title = archived ? market.archive : market.restore;
    confirmAction({
      title,
      message: (archived ? market.archiveCodeConfirm : market.restoreCodeConfirm)(code ?? market.automatic),
      confirmLabel: title,
      cancelLabel: common.cancel,
      destructive: archived,
      onConfirm: () => mutate({ couponId: id, archived }),
    });
  };
}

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
