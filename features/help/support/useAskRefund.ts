import { useQueryClient } from '@tanstack/react-query';

import type { CommunityOrder } from '@/contract/teamOrders';
import { typedKey } from '@/core/cache/typedKey';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { useMutation } from '@/core/writes/useMutation';
import { endNote, itemsLabel, readOrder, refundOrder, workRestPaise } from '@/features/selling/refundOrder';
import { showToast } from '@/kit/dialogs/showToast';

/** Gives back what was paid for the order that a request is about, once the team has agreed to the sum. */
export function useAskRefund(communityId: string) {
  const client = useQueryClient();
  const { common, modq: words, orders } = useStrings();
  const onError = (error: Error) => showToast(error, { tone: 'failed' });
  const refund = useMutation({
    onError,
    // What was paid for shows its money as well.
    onSettled: () => void client.invalidateQueries({ queryKey: typedKey('communities', communityId) }),
    // A problem with work is about all that was paid for it.
    mutationFn: (order: CommunityOrder) =>
      refundOrder({
        communityId,
        orderId: order.id,
        leftPaise: workRestPaise(order),
        reason: 'Member request',
        wholeWork: true,
      }),
    onSuccess: () => showToast(words.refunded, { icon: 'check' }),
  });
  // The question names what is left, so that is read first.
  return useMutation({
    mutationFn: (orderId: string) => readOrder(communityId, orderId),
    networkMode: 'always',
    onError,
    onSuccess(order) {
      // Whoever asks may have paid, and their bank still holds it: nothing has come that could go back.
      // A day later such an order is no longer in the list.
      if (!order?.paidAt) return showToast(orders.status.pending, { icon: 'info' });
      if (workRestPaise(order) === 0) return showToast(words.allBack, { icon: 'info' });
      return confirmAction({
        title: words.refundTitle,
        message: [
          `${dotted(order.buyer.name, itemsLabel(order))}:`,
          words.refundBody(rupees(workRestPaise(order))),
          endNote(order, orders.team),
        ]
          .filter(Boolean)
          .join(' '),
        confirmLabel: words.refund,
        cancelLabel: common.cancel,
        onConfirm: () => refund.mutate(order),
      });
    },
  });
}
