import { useRef, useState } from 'react';

import type { OrderCheckout } from '@/contract/orders';
import { sameAccount } from '@/core/cache/sessionOwner';
import { useStrings } from '@/core/locale/useStrings';
import { showToast } from '@/kit/dialogs/showToast';

import type { CheckoutOutcome, PayOptions } from './Checkout';
import { lookFirst } from './open/lookFirst';
import { useOpenPayment } from './open/useOpenPayment';
import { idOf } from './open/useOpenPayments';
import { payAndSettle } from './payAndSettle';
import { type OrderPayment, payOrder } from './payOrder';

type Phase = 'idle' | 'looking' | 'ordering' | 'opening' | 'waiting';

interface Payable extends OrderCheckout {
  /** Where the buyer chose how to pay before the order was made. */
  options?: PayOptions;
}

/** An order that the server has made, or better what makes it: then nothing is ordered before the look back. */
type ToPay = Payable | (() => Promise<Payable | null | undefined>);

/** Ready options, or what it takes to find out how this order may be paid. */
type How = (PayOptions | Pick<OrderPayment, 'routing' | 'kinds'>) &
  Pick<OrderPayment, 'shownPaise' | 'sendsFrom'>;

/**
 * Pays for one thing, known by its id, and tells of a failure itself. A payment for it that may still arrive, also
 * one of an earlier visit, shows in `label` until it is late and is asked after, and the person is asked before another one.
 * `onPaid` may come long after `pay` has answered, also for an order before the last one.
 */
export function usePayCheckout(onPaid: (orderId: string) => void, soldId: string) {
  const { checkout: texts } = useStrings();
  const [phase, setPhase] = useState<Phase>('idle');
  const running = useRef<Promise<CheckoutOutcome | null> | null>(null);
  const busy = phase !== 'idle';
  function end(outcome: CheckoutOutcome, orderId = '') {
    if (outcome === 'unconfirmed') showToast(texts.notConfirmed, { icon: 'clock' });
    if (outcome === 'failed') showToast(texts.failed, { tone: 'failed' });
    if (outcome === 'paid') onPaid(orderId);
  }

  const { earlier } = useOpenPayment([soldId], busy, (verdict, { id }) => end(verdict, id));

  async function run(toPay: ToPay, how?: How): Promise<CheckoutOutcome | null> {
    const isSame = sameAccount();
    setPhase('looking');
    const before = await lookFirst([soldId]);
    if (before) {
      if (isSame()) end(before.outcome, before.paidFor && idOf(before.paidFor));
      return before.outcome;
    }
    setPhase('ordering');
    const order = typeof toPay === 'function' ? await toPay() : toPay;
    if (!order || !isSame()) return null;
    setPhase('opening');
    const settling = { soldIds: [soldId], onWaiting: () => setPhase('waiting') };
    const outcome = await (how && 'routing' in how
      ? payOrder(order, { ...how, ...settling })
      : payAndSettle({ ...order, name: order.product.name }, { ...order.options, ...how, ...settling }));
    if (isSame()) end(outcome, order.orderId);
    return outcome;
  }

  /** Answers null where there was nothing to pay. A second press while it runs is the same press. */
  function pay(toPay: ToPay, how?: How) {
    const isSame = sameAccount();
    if (running.current) return running.current;
    running.current = run(toPay, how)
      .catch((error: Error): CheckoutOutcome => {
        if (isSame()) showToast(error, { tone: 'failed' });
        return 'failed';
      })
      .finally(() => {
        running.current = null;
        setPhase('idle');
      });
    return running.current;
  }

  const isChecking = earlier === 'awaited' || phase === 'looking' || phase === 'waiting';
  /** Takes the place of the pay button's title while there is one. */
  const label = isChecking ? texts.waiting : phase === 'opening' ? texts.opening : null;
  return { busy, phase, label, earlier, pay };
}
