import type { InfiniteData } from '@tanstack/react-query';

import type { CommunityOrder, TeamOrderEndpoints } from '@/contract/teamOrders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { orFind } from '@/core/api/orFind';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';

import { plainDraft, refundBody, type RefundDraft, refundPaise, restPaise } from './refund';

type Page = TeamOrderEndpoints['/v1/communities/{communityId}/orders']['get']['answer'];

/** The order as it stands now, however old it is. */
async function readOrder(communityId: string, orderId: string) {
  let before: string | undefined;
  do {
    const params = { path: { communityId }, query: { limit: 50, before } };
    const page: Page = await answerOf(api.GET('/v1/communities/{communityId}/orders', { params }));
    const order = page.orders.find(({ id }) => id === orderId);
    if (order) return order;
    before = page.nextBefore ?? undefined;
  } while (before);
  return undefined;
}

interface RefundOptions {
  /** A colleague, or an earlier try whose answer was lost, has given money back since the order was picked. */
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
  const { staleRefund } = useStrings().orders.team;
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
      const before = await readOrder(communityId, orderId);
      if (before && before.refundedPaise !== picked.refundedPaise) {
        onStale(before);
        throw new ApiError('refund.stale', staleRefund, 409);
      }
      await orFind<unknown>(
        () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/orders/{orderId}/refund', {
              params: { path: { communityId, orderId } },
              body: refundBody(plainDraft(draft)),
            }),
          ),
        async () => {
          const now = await readOrder(communityId, orderId);
          return now && now.refundedPaise >= picked.refundedPaise + paise ? now : undefined;
        },
      );
    },
    onSuccess: () => paise && picked && onDone(paise, picked),
    invalidate: [orders, typedKey('me', 'earnings'), typedKey('communities', communityId, 'market')],
  });
}
