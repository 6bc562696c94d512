import type { QueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { MarketOrder } from '@/contract/marketOrders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { patchItem } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { marketKey, myMarketOrderQuery } from '@/core/queries/market';

const RETURN_MS = 7 * 86_400_000;

/** Whether to offer a return. The platform has the last word. */
export function mayAskReturn({ physical, status, events, return: back }: MarketOrder, now: number) {
  const deliveredAt = events.find((event) => event.status === 'delivered')?.at;
  return (
    physical &&
    status === 'delivered' &&
    !back &&
    (!deliveredAt || now - Date.parse(deliveredAt) <= RETURN_MS)
  );
}

const asked = (order: MarketOrder, reason: string): MarketOrder => ({
  ...order,
  status: 'return_requested',
  return: {
    id: `requested-${order.id}`,
    reason,
    status: 'requested',
    createdAt: new Date().toISOString(),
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
      answerOf(
        api.POST('/v1/communities/{communityId}/market/orders/{orderId}/return', {
          params: { path: { communityId, orderId } },
          body: { reason: text },
        }),
      ),
    apply: (client, text) => edit(client, (order) => asked(order, text)),
    reconcile: (client, answer) => edit(client, () => answer),
    onError: (error, text) => {
      setView('none');
      setReason(text);
      setFailure(explain(error));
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
