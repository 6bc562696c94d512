import type { InfiniteData } from '@tanstack/react-query';

import type { CommunityOrder, TeamOrderEndpoints } from '@/contract/teamOrders';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { refundOrder, restPaise, StaleRefund } from '@/features/selling/refundOrder';
import { showToast } from '@/kit/dialogs/showToast';

import { plainDraft, refundBody, type RefundDraft, refundPaise } from './refund';

type Page = TeamOrderEndpoints['/v1/communities/{communityId}/orders']['get']['answer'];

interface RefundOptions {
  /** A colleague, or an earlier try whose answer was lost, has given money back or sent it since it was picked. */
  onStale: (now: CommunityOrder) => void;
  onDone: (paise: number, order: CommunityOrder) => void;
}

/** Gives money back for the picked order; its id is the mutation's variable. */
export function useRefund(
  communityId: string,
  picked: CommunityOrder | null,
  draft: RefundDraft,
  { onDone, onStale }: RefundOptions,
) {
  const orders = typedKey('communities', communityId, 'orders');
  const paise = picked && refundPaise(draft, picked);
  return useOptimisticMutation({
    keys: [orders],
    apply(client, orderId: string) {
      if (!paise) return;
      const changed = (order: CommunityOrder): CommunityOrder =>
        order.id === orderId
          ? {
              ...order,
              refundedPaise: order.refundedPaise + paise,
              status: paise === restPaise(order) ? 'refunded' : order.status,
            }
          : order;
      client.setQueriesData<InfiniteData<Page>>(
        { queryKey: orders },
        (list) =>
          list && {
            ...list,
            pages: list.pages.map((page) => ({ ...page, orders: page.orders.map(changed) })),
          },
      );
    },
    async mutationFn(orderId) {
      if (!picked || !paise) return;
      const sent = refundBody(plainDraft(draft));
      try {
        await refundOrder({
          communityId,
          orderId,
          leftPaise: restPaise(picked),
          shownStatus: picked.status,
          ...sent,
        });
      } catch (error) {
        if (error instanceof StaleRefund) onStale(error.order);
        throw error;
      }
    },
    onSuccess: () => paise && picked && onDone(paise, picked),
    // The list has shown it as refunded: whoever has left by now would take it for done.
    onError: (error) => showToast(error, { tone: 'failed' }),
    // The class, event or course that was paid for shows its money as well.
    invalidate: [typedKey('communities', communityId), typedKey('me', 'earnings')],
  });
}
