import type { QueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { RETURN_DAYS } from '@/contract/agreed/waits';
import type { MarketOrder } from '@/contract/marketOrders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { orFind } from '@/core/api/orFind';
import { useErrorText } from '@/core/api/useErrorText';
import { patchItem } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { momentNow } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { marketKey, myMarketOrderQuery } from '@/core/queries/market';
import { showToast } from '@/kit/dialogs/showToast';

const isReturnable = ({ physical, status, return: back }: MarketOrder) =>
  physical && status === 'delivered' && !back;

/** The moment at which returns close, for a parcel that could be returned. */
export function returnBy(order: MarketOrder) {
  const deliveredAt = order.events.find((event) => event.status === 'delivered')?.at;
  return isReturnable(order) && deliveredAt ? Date.parse(deliveredAt) + RETURN_DAYS * 86_400_000 : null;
}

/** Whether to offer a return. The platform has the last word. */
export const mayAskReturn = (order: MarketOrder, now: number) =>
  isReturnable(order) && now <= (returnBy(order) ?? now);

const asked = (order: MarketOrder, reason: string): MarketOrder => ({
  ...order,
  status: 'return_requested',
  return: {
    id: `requested-${order.id}`,
    reason,
    status: 'requested',
    createdAt: momentNow(),
    refundPaise: null,
    refundDuePaise: null,
    decisionNote: null,
    decidedAt: null,
    returnAddress: null,
    postBy: null,
    receivedAt: null,
    expiresAt: null,
  },
});

export type ReturnRequest = ReturnType<typeof useReturnRequest>;

export function useReturnRequest(communityId: string, orderId: string) {
  const explain = useErrorText();
  const texts = useStrings().community.orders.returning;
  const [view, setView] = useState<'none' | 'form' | 'sent'>('none');
  const [reason, setReason] = useState('');
  const [failure, setFailure] = useState<string | null>(null);
  const lists = marketKey(communityId, 'my-orders');

  function edit(client: QueryClient, change: (order: MarketOrder) => MarketOrder) {
    client.setQueryData(myMarketOrderQuery(communityId, orderId).queryKey, (order) => order && change(order));
    patchItem(client, lists, orderId, change);
  }

  const request = useOptimisticMutation({
    keys: [lists],
    invalidate: [typedKey('me', 'orders')],
    mutationFn: (text: string) =>
      orFind(
        () =>
          answerOf(
            api.POST('/v1/communities/{communityId}/market/orders/{orderId}/return', {
              params: { path: { communityId, orderId } },
              body: { reason: text },
            }),
          ),
        // The saved answer shows one already.
        async () => {
          const params = { path: { communityId, orderId } };
          const now = await answerOf(
            api.GET('/v1/communities/{communityId}/market/orders/{orderId}', { params }),
          );
          return now.return ? now : undefined;
        },
      ),
    apply: (client, text) => edit(client, (order) => asked(order, text)),
    reconcile: (client, answer) => edit(client, () => answer),
    onError: (error, text) => {
      setView('none');
      setReason(text);
      setFailure(explain(error));
      // Whoever has left the page reads it, too.
      showToast(texts.failed, { tone: 'failed', sub: explain(error) });
    },
  });

  function send() {
    setView('sent');
    setReason('');
    setFailure(null);
    request.mutate(reason.trim());
  }

  return {
    view,
    reason,
    setReason,
    failure,
    send,
    open: () => setView('form'),
    close: () => setView('none'),
  };
}
