import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { useLateVerdict } from '@/features/payments/useLateVerdict';

import { type OrderOutcome, payOrder } from '../orders/payOrder';
import { readOrdersAgain } from '../orders/readOrdersAgain';
import { useUnconfirmed } from '../orders/useUnconfirmed';
import { type GiftForm, giftOrder } from './giftOrder';

type Sending =
  | { phase: 'idle' | 'opening' | 'waiting' }
  | { phase: 'failed'; message: string }
  | { phase: 'paid'; form: GiftForm }
  | { phase: 'unconfirmed'; form: GiftForm; orderId: string };

/** Orders a gift and pays it. An unconfirmed payment is asked after for as long as the page is there. */
export function useSendGift(communityId: string) {
  const { checkout } = useStrings();
  const client = useQueryClient();
  const routing = useCheckoutRoute();
  const [sending, setSending] = useState<Sending>({ phase: 'idle' });

  function end(outcome: OrderOutcome, form: GiftForm, orderId: string) {
    readOrdersAgain(client);
    if (outcome === 'cancelled') setSending({ phase: 'idle' });
    else if (outcome === 'failed') setSending({ phase: outcome, message: checkout.failed });
    else setSending({ phase: outcome, form, orderId });
  }

  const unconfirmed = sending.phase === 'unconfirmed' ? sending : null;
  useLateVerdict(unconfirmed, (verdict) => {
    if (!unconfirmed) return;
    useUnconfirmed.getState().forget(unconfirmed.orderId);
    end(verdict, unconfirmed.form, unconfirmed.orderId);
  });

  async function orderAndPay(form: GiftForm) {
    const params = { path: { communityId } };
    const order = await answerOf(
      api.POST('/v1/communities/{communityId}/market/orders', { params, body: giftOrder(form) }),
    );
    const onWaiting = () => setSending({ phase: 'waiting' });
    const outcome = order.free
      ? 'paid'
      : await payOrder(order, { routing, kinds: ['subscription'], checkout: 'gift', onWaiting });
    end(outcome, form, order.orderId);
  }

  const isBusy = sending.phase === 'opening' || sending.phase === 'waiting';

  function send(form: GiftForm) {
    if (isBusy) return;
    setSending({ phase: 'opening' });
    orderAndPay(form).catch(({ message }: Error) => setSending({ phase: 'failed', message }));
  }

  return { sending, isBusy, send };
}
