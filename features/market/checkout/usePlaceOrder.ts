import { useQueryClient } from '@tanstack/react-query';
import { useRef, useState } from 'react';

import type { MarketItem } from '@/contract/market';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { sameAccount } from '@/core/cache/sessionOwner';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { showDialog } from '@/core/overlays/dialogs';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { useLateVerdict } from '@/features/payments/useLateVerdict';
import { showToast } from '@/kit/dialogs/showToast';

import { itemsOf, sameLine } from '../bag/bagLines';
import { useBag } from '../bag/useBag';
import { useParcelGift } from '../bag/useParcelGift';
import { readAgainWhenPaid } from '../orders/readAgainWhenPaid';
import { readOrdersAgain } from '../orders/readOrdersAgain';
import { useUnconfirmed, useUnconfirmedBag } from '../orders/useUnconfirmed';
import { keepNewOrder, quotesKey } from './checkoutReads';
import { type CartOrder, type CartOrderResult, placeOrder } from './placeOrder';

export type CheckoutPayState =
  | { step: 'idle' | 'opening' | 'waiting' }
  | { step: 'done' | 'unconfirmed'; orderId: string }
  | { step: 'failed'; message: string };

/** Places and pays a bag's order, and follows one whose payment was left unconfirmed, also on an earlier visit. */
export function usePlaceOrder(communityId: string) {
  const client = useQueryClient();
  const routing = useCheckoutRoute();
  const explain = useErrorText();
  const { buy, checkout, common, community } = useStrings();
  const [state, setState] = useState<CheckoutPayState>({ step: 'idle' });
  const placedHere = useRef<CartOrder | null>(null);
  const isRunning = useRef(false);
  const isBusy = state.step === 'opening' || state.step === 'waiting';
  const open = useUnconfirmedBag(communityId);
  const earlier = isBusy ? undefined : open;

  function finish(orderId: string, items: MarketItem[], cart: CartOrder | null) {
    useBag.getState().takeOut(items);
    readAgainWhenPaid(client, communityId);
    if (cart?.gift) useParcelGift.getState().clear();
    if (cart?.invoiceBuyer)
      answerOf(
        api.POST('/v1/communities/{communityId}/market/orders/{orderId}/invoice-buyer', {
          params: { path: { communityId, orderId } },
          body: cart.invoiceBuyer,
        }),
      ).catch(() => showToast(checkout.order.gstinLost, { tone: 'care' }));
    if (cart || useBag.getState().lines.length === 0) setState({ step: 'done', orderId });
    else showToast(buy.paid, { icon: 'check' });
  }

  useLateVerdict(earlier ?? null, (verdict) => {
    if (!earlier) return;
    useUnconfirmed.getState().forget(earlier.orderId);
    if (verdict === 'paid') finish(earlier.orderId, earlier.bag?.items ?? [], placedHere.current);
    else if (state.step === 'unconfirmed') setState({ step: 'failed', message: checkout.cancelled });
  });

  function end(cart: CartOrder, result: CartOrderResult) {
    const { orderId } = result;
    if (result.outcome === 'paid') finish(orderId, itemsOf(cart.lines), cart);
    else readOrdersAgain(client);
    void keepNewOrder(client, communityId, orderId);
    if (result.outcome === 'cancelled') setState({ step: 'idle' });
    if (result.outcome === 'unconfirmed') setState({ step: 'unconfirmed', orderId });
    if (result.outcome === 'failed') setState({ step: 'failed', message: checkout.cancelled });
    if (result.outcome === 'repriced')
      setState({ step: 'failed', message: checkout.order.repriced(rupees(result.amountPaise)) });
  }

  async function run(cart: CartOrder) {
    if (isRunning.current) return;
    isRunning.current = true;
    placedHere.current = cart;
    const isSame = sameAccount();
    setState({ step: 'opening' });
    await placeOrder(cart, { routing, onWaiting: () => setState({ step: 'waiting' }) }).then(
      (result) => isSame() && end(cart, result),
      (error: Error) => {
        setState({ step: 'failed', message: explain(error) });
        readOrdersAgain(client);
      },
    );
    // Stock and prices may be why it ended unpaid.
    void client.invalidateQueries({ queryKey: quotesKey });
    isRunning.current = false;
  }

  function pay(cart: CartOrder) {
    const isAgain = earlier?.bag?.items.some((item) => cart.lines.some((line) => sameLine(line, item)));
    if (!isAgain) return void run(cart);
    const { title, body, yes } = community.shop.again;
    showDialog({
      title,
      message: body,
      buttons: [
        { label: yes, onPress: () => void run(cart) },
        { label: common.cancel, kind: 'quiet' },
      ],
    });
  }

  return { state, isBusy, pay, unconfirmedId: earlier?.orderId };
}
