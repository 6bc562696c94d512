/*
 * Archives or restores a coupon on the server and puts the answer into the cached coupon list. The
 * hook returns a function that takes a coupon and opens a confirmation; the request goes out once
 * the person agrees. `archiveCoupon` is the bare call, without question, cache or toast.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { Coupon } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { errorText } from '@/core/api/errorText';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { couponsQuery } from '@/core/queries/market';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

export const archiveCoupon = (communityId: string, couponId: string, archived: boolean) =>
  answerOf(
    api.PATCH('/v1/communities/{communityId}/market/manage/coupons/{couponId}', {
      params: { path: { communityId, couponId } },
      body: { archived },
    }),
  );

/** Asks, then archives a live discount or restores an archived one. */
export function useArchiveCoupon(communityId: string) {
  const strings = useStrings();
  const { market, common } = strings;
  const client = useQueryClient();
  const { mutate } = useMutation({
    mutationFn: ({ couponId, archived }: { couponId: string; archived: boolean }) =>
      archiveCoupon(communityId, couponId, archived),
    // Puts the saved coupon in its old place without another read. If the list is not in the
    // cache, the updater returns undefined and nothing is written.
    onSuccess: (saved) =>
      client.setQueryData(couponsQuery(communityId).queryKey, (coupons) =>
        coupons?.map((coupon) => (coupon.id === saved.id ? saved : coupon)),
      ),
    onError: (error) => showToast(errorText(error, strings)),
  });
  return ({ id, code, archivedAt }: Coupon) => {
    // The state to ask for is the opposite of the present one: without an `archivedAt` it is true,
    // and the dialog is marked destructive.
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
