import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Fulfilled, NewTracking, ReturnAnswer, SellerOrder } from '@/contract/marketOrders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { errorText } from '@/core/api/errorText';
import { orFind } from '@/core/api/orFind';
import { SaidError } from '@/core/api/SaidError';
import { useStrings } from '@/core/locale/useStrings';
import { manageOrderQuery, marketKey } from '@/core/queries/market';
import { sameValue } from '@/core/writes/sameValue';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import type { AroundOrder } from './OrderFrame';

export interface OrderProps {
  communityId: string;
  order: SellerOrder;
  pane?: AroundOrder;
}

type OrderCall =
  | { kind: 'status'; status: Fulfilled; note?: string; tracking?: NewTracking }
  | { kind: 'takeBack'; status: Fulfilled }
  | { kind: 'tracking'; tracking: NewTracking }
  | { kind: 'shipment' }
  | { kind: 'decision'; answer: ReturnAnswer }
  | { kind: 'received' };

const ORDER = '/v1/communities/{communityId}/market/manage/orders/{orderId}';

function send(communityId: string, orderId: string, call: OrderCall) {
  const params = { path: { communityId, orderId } };
  switch (call.kind) {
    case 'status': {
      const { status, note, tracking } = call;
      return answerOf(api.POST(`${ORDER}/status`, { params, body: { status, note, tracking } }));
    }
    case 'takeBack':
      return answerOf(api.POST(`${ORDER}/take-back`, { params, body: { status: call.status } }));
    case 'tracking':
      return answerOf(api.PUT(`${ORDER}/tracking`, { params, body: call.tracking }));
    case 'shipment':
      return answerOf(api.POST(`${ORDER}/shipment`, { params }));
    case 'decision':
      return answerOf(api.POST(`${ORDER}/return/decision`, { params, body: call.answer }));
    case 'received':
      return answerOf(api.POST(`${ORDER}/return/received`, { params }));
  }
}

/** What its buyer can put right until it is packed. */
const wishesIn = ({ items, parcelGift, shippingAddress }: SellerOrder) => ({
  variants: items.map(({ variantLabel }) => variantLabel),
  parcelGift,
  shippingAddress,
});

/** Whatever a seller does with an order. A failure is toasted, unless the caller shows it `inPlace`. */
export function useOrderCall({ communityId, order, pane }: OrderProps, { inPlace = false } = {}) {
  const strings = useStrings();
  const client = useQueryClient();
  const readNow = () => client.fetchQuery({ ...manageOrderQuery(communityId, order.id), staleTime: 0 });
  const [packed, setPacked] = useState(() => wishesIn(order));
  return useMutation({
    async mutationFn(call: OrderCall) {
      if (call.kind === 'status' && call.status === 'packed') {
        // Its label may have been written before the buyer put it right, also while this page was open.
        const now = wishesIn(await readNow());
        if (!sameValue(now, packed)) {
          setPacked(now);
          throw new SaidError(strings.orders.team.changedMeanwhile(order.buyer.name));
        }
      }
      if (call.kind === 'tracking' && order.status !== 'shipped') {
        // A colleague may have posted it since: the parcel's number is theirs.
        const now = await readNow();
        if (now.status === 'shipped') {
          if (now.tracking?.number !== call.tracking.number)
            showToast(strings.orders.team.sentMeanwhile, { tone: 'info' });
          return now;
        }
      }
      if (call.kind === 'decision' && call.answer.refundPaise) {
        // A colleague may have given the same part back by hand.
        const now = await readNow();
        if (now.refundedPaise !== order.refundedPaise) throw new SaidError(strings.orders.team.staleRefund);
      }
      // Where the answer was lost, the button already names the next step: a second try would press that one.
      return orFind(
        () => send(communityId, order.id, call),
        async () => {
          if (call.kind !== 'status' && call.kind !== 'takeBack') return undefined;
          const now = await readNow();
          return (now.status === call.status) === (call.kind === 'status') ? now : undefined;
        },
      );
    },
    onMutate: () => pane?.onError(null),
    onSuccess(saved, { kind }) {
      client.setQueryData(manageOrderQuery(communityId, order.id).queryKey, saved);
      if (kind === 'received') showToast(strings.community.sell.returns.restock, { icon: 'check' });
    },
    onError: (error) => {
      if (inPlace) return;
      const text = errorText(error, strings);
      // Also in a pane, whose note stands at its end and may be out of sight.
      showToast(text, { tone: 'failed' });
      pane?.onError(text);
    },
    // Also after a failure: the answer may have been lost, or a colleague was quicker.
    onSettled: () => void client.invalidateQueries({ queryKey: marketKey(communityId, 'manage') }),
  });
}
