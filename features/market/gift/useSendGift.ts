/*
 * Orders a gift, takes its payment and reports how far that has come. A send first looks for an
 * earlier payment for the same friend and makes a new order when there is none. That path and
 * useOpenPayment, which is given the same end function, treat an outcome alike. An id built from
 * the friend links the two.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import type { CheckoutOutcome } from '@/features/payments/Checkout';
import { lookFirst } from '@/features/payments/open/lookFirst';
import { useOpenPayment } from '@/features/payments/open/useOpenPayment';
import { payOrder } from '@/features/payments/payOrder';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';

import { readOrdersAgain } from '../orders/readOrdersAgain';
import { type GiftForm, giftOrder, giftPaise, recipientOf } from './giftOrder';

type Sending =
  | { phase: 'idle' | 'opening' | 'waiting' | 'unconfirmed' }
  | { phase: 'failed'; message: string }
  /** What was typed is gone when the page was opened anew meanwhile. */
  | { phase: 'paid'; form: GiftForm | null };

/** By this id a payment is found that was opened for one friend, however their number was typed. */
function friendId(communityId: string, recipient: string) {
  const to = recipientOf(recipient);
  // The last ten digits make +91 98100 00006 and 098100-00006 the same friend, 9810000006. An
  // alias is compared in lower case.
  return `gift ${communityId} ${'toPhone' in to ? to.toPhone.replace(/\D/g, '').slice(-10) : to.toAlias.toLowerCase()}`;
}

/** Orders a gift and pays it. */
export function useSendGift(communityId: string, recipient: string) {
  const { checkout } = useStrings();
  const explain = useErrorText();
  const client = useQueryClient();
  const routing = useCheckoutRoute();
  const [sending, setSending] = useState<Sending>({ phase: 'idle' });
  // Filled just before an order is made, so it is still null when a payment from before this page
  // was opened turns out paid.
  const sent = useRef<GiftForm | null>(null);
  // A ref changes at once, while state waits for the next render and would let a quick second
  // press through.
  const isRunning = useRef(false);
  const isBusy = sending.phase === 'opening' || sending.phase === 'waiting';
  // The product of a plan is also what its buyers pay for themselves.
  const anyGift = `gift ${communityId}`;

  // Orders are read again whatever the outcome. One that is neither paid, failed nor unconfirmed
  // brings the form back to idle.
  function end(outcome: CheckoutOutcome) {
    readOrdersAgain(client);
    if (outcome === 'paid') setSending({ phase: outcome, form: sent.current });
    else if (outcome === 'failed') setSending({ phase: outcome, message: checkout.failed });
    else setSending({ phase: outcome === 'unconfirmed' ? outcome : 'idle' });
  }
  // What was paid for one friend says nothing of a gift for the next.
  const followed = recipient.trim() ? friendId(communityId, recipient) : anyGift;
  const { earlier } = useOpenPayment([followed], isBusy, end);

  async function orderAndPay(form: GiftForm): Promise<CheckoutOutcome> {
    setSending({ phase: earlier ? 'waiting' : 'opening' });
    const ownId = friendId(communityId, form.recipient);
    // Has to come before the order: a payment found here ends the send with its outcome, so the
    // same gift isn't ordered twice.
    const before = await lookFirst([ownId]);
    if (before) return before.outcome;
    sent.current = form;
    setSending({ phase: 'opening' });
    const params = { path: { communityId } };
    const order = await answerOf(
      api.POST('/v1/communities/{communityId}/market/orders', { params, body: giftOrder(form) }),
    );
    // A free order skips the payment step.
    if (order.free) return 'paid';
    const onWaiting = () => setSending({ phase: 'waiting' });
    return payOrder(order, {
      routing,
      kinds: ['subscription'],
      checkout: 'gift',
      soldIds: [anyGift, ownId],
      shownPaise: giftPaise(form.plan, form.months),
      onWaiting,
    });
  }

  function send(form: GiftForm) {
    if (isRunning.current) return;
    isRunning.current = true;
    orderAndPay(form)
      .then(end, (error: Error) => setSending({ phase: 'failed', message: explain(error) }))
      .finally(() => (isRunning.current = false));
  }

  return { sending, isBusy, earlier, send };
}
