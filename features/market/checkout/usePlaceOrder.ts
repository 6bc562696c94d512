/*
 * Takes a bag's order from the press on Pay to its end. One run goes at a time: it first looks for
 * an earlier payment of the same lines, places an order only if there is none, and turns the
 * outcome into the state that the page shows. An order that ends unconfirmed is followed on, and
 * its later verdict meets the direct way again in finish. The cart is remembered between the two,
 * so that a late payment can still be finished with it. Beside this, an effect clears paid lines
 * that nothing follows any more.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';

import { useErrorText } from '@/core/api/useErrorText';
import { sameAccount } from '@/core/cache/sessionOwner';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { myMarketOrderQuery } from '@/core/queries/market';
import { lookFirst } from '@/features/payments/open/lookFirst';
import { useOpenPayment } from '@/features/payments/open/useOpenPayment';
import { idOf, openPaymentsFor, useOpenPayments } from '@/features/payments/open/useOpenPayments';
import { useCheckoutRoute } from '@/features/payments/route/useCheckoutRoute';
import { showToast } from '@/kit/dialogs/showToast';

import { itemsOf } from '../bag/bagLines';
import { useBag } from '../bag/useBag';
import { readOrdersAgain } from '../orders/readOrdersAgain';
import { takeOutOnce, takeOutOrdered } from '../orders/takeOutOrdered';
import { keepNewOrder, quotesKey } from './checkoutReads';
import { bagId, billToFirm, type CartOrder, type CartOrderResult, lineIds, placeOrder } from './placeOrder';

export type CheckoutPayState =
  | { step: 'idle' | 'opening' | 'waiting' }
  | { step: 'done' | 'unconfirmed'; orderId: string }
  | { step: 'failed'; message: string };

/**
 * What was paid behind an app that the phone had ended leaves the bag, however late its buyer comes back: nobody may
 * take it for unpaid. As long as the payment is remembered, its end does that.
 */
function useTakeOutPaid(communityId: string, isBusy: boolean) {
  const client = useQueryClient();
  // Only the first ordered line counts. Once its order's lines have left the bag, the next ordered
  // line gives the next id, and the effect runs again.
  const ordered = useBag(({ lines }) =>
    lines.find((line) => line.communityId === communityId && line.orderId),
  )?.orderId;
  const isAwaited = useOpenPayments(({ payments }) => payments.some(({ id }) => id === ordered));
  const orderId = isBusy || isAwaited ? undefined : ordered;
  useEffect(() => {
    if (!orderId) return;
    // A stored copy could still say unpaid, so staleTime 0 asks anew. Open payments are looked at
    // once more after the answer, as one may have begun while it was on its way. A failed read
    // leaves the bag as it is.
    client.fetchQuery({ ...myMarketOrderQuery(communityId, orderId), staleTime: 0 }).then(
      (order) => order.paidAt && openPaymentsFor([orderId]).length === 0 && takeOutOrdered(order),
      () => undefined,
    );
  }, [client, communityId, orderId]);
}

/** Places and pays a bag's order, and follows one whose payment was left unconfirmed, also on an earlier visit. */
export function usePlaceOrder(communityId: string) {
  const client = useQueryClient();
  const routing = useCheckoutRoute();
  const explain = useErrorText();
  const { buy, checkout } = useStrings();
  const [state, setState] = useState<CheckoutPayState>({ step: 'idle' });
  const placedHere = useRef<{ orderId: string; cart: CartOrder } | null>(null);
  // A ref and not state: two quick presses can come before the next render, and both would still
  // see the old state.
  const isRunning = useRef(false);
  const isBusy = state.step === 'opening' || state.step === 'waiting';

  useTakeOutPaid(communityId, isBusy);

  function finish(orderId: string, cart: CartOrder | null) {
    if (cart) takeOutOnce(orderId, itemsOf(cart.lines));
    // The order is paid by now, so a bill that fails to reach the firm brings a toast and leaves
    // the step at done.
    if (cart) billToFirm(cart, orderId)?.catch(() => showToast(checkout.order.gstinLost, { tone: 'care' }));
    // Without a cart, done is shown only if nothing is left in the bag, of whatever community.
    // Otherwise the buyer may be busy with other things, and a toast is enough.
    if (cart || useBag.getState().lines.length === 0) setState({ step: 'done', orderId });
    else showToast(buy.paid, { icon: 'check' });
  }

  /** The payment of an order that this page may know nothing about has arrived. */
  async function finishEarlier(orderId: string) {
    const here = placedHere.current;
    if (here?.orderId === orderId) return finish(orderId, here.cart);
    // If this read fails, the payment is still announced as paid, and only the taking out is
    // skipped.
    const order = await client.fetchQuery(myMarketOrderQuery(communityId, orderId)).catch(() => null);
    if (order) takeOutOrdered(order);
    return finish(orderId, null);
  }

  const { earlier, earlierId } = useOpenPayment([bagId(communityId)], isBusy, (verdict, { id }) => {
    // A verdict other than paid changes only a page that shows unconfirmed, so that the end of an
    // old payment does not disturb a new one.
    if (verdict === 'paid') void finishEarlier(id);
    else if (state.step === 'unconfirmed') setState({ step: 'failed', message: checkout.cancelled });
  });

  function end(cart: CartOrder, result: CartOrderResult) {
    const { orderId, outcome } = result;
    // Set before the outcome is looked at: an unconfirmed order may be paid later, and
    // finishEarlier then needs this very cart to bill the firm.
    placedHere.current = { orderId, cart };
    if (outcome === 'paid') finish(orderId, cart);
    else readOrdersAgain(client);
    void keepNewOrder(client, communityId, orderId);
    if (outcome === 'cancelled') setState({ step: 'idle' });
    if (outcome === 'unconfirmed') setState({ step: 'unconfirmed', orderId });
    if (outcome === 'failed') setState({ step: 'failed', message: checkout.cancelled });
    if (outcome === 'repriced')
      setState({ step: 'failed', message: checkout.order.repriced(rupees(result.amountPaise)) });
  }

  async function run(cart: CartOrder) {
    // Made before the first await, so that it is bound to the account that pressed. If it no
    // longer holds when the result comes, end is not called.
    const isSame = sameAccount();
    setState({ step: earlier ? 'waiting' : 'opening' });
    // Anything found here stops the run before a second order is placed. What was already paid for
    // is finished like any earlier payment; otherwise the page just goes back to idle.
    const before = await lookFirst(lineIds(cart.lines));
    if (before) {
      setState({ step: 'idle' });
      if (before.paidFor) await finishEarlier(idOf(before.paidFor));
      return;
    }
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
  }

  function pay(cart: CartOrder) {
    if (isRunning.current) return;
    isRunning.current = true;
    void run(cart).finally(() => (isRunning.current = false));
  }

  return { state, isBusy, pay, earlier, earlierId };
}
