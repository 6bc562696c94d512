import { useRef, useState } from 'react';

import type { OrderCheckout } from '@/contract/orders';
import { useStrings } from '@/core/locale/useStrings';
import { sameAccount } from '@/core/cache/sessionOwner';
import { showToast } from '@/kit/dialogs/showToast';

import type { CheckoutOutcome, PayOptions } from './Checkout';
import { payAndSettle } from './payAndSettle';
import { useLateVerdict } from './useLateVerdict';

type Progress = { phase: 'idle' | 'opening' | 'waiting' } | { phase: 'unconfirmed'; order: OrderCheckout };

/**
 * Pays an order that the server has made, and tells of a failure itself. An unconfirmed payment keeps `busy` on
 * and is asked after: `onPaid` may come long after `pay` has answered.
 */
export function usePayCheckout(onPaid: (order: OrderCheckout) => void) {
  const { checkout: texts } = useStrings();
  const [progress, setProgress] = useState<Progress>({ phase: 'idle' });
  const running = useRef<Promise<CheckoutOutcome> | null>(null);
  const unconfirmed = progress.phase === 'unconfirmed' ? progress.order : null;

  function end(order: OrderCheckout, outcome: CheckoutOutcome) {
    setProgress(outcome === 'unconfirmed' ? { phase: outcome, order } : { phase: 'idle' });
    if (outcome === 'unconfirmed') showToast(texts.notConfirmed, { icon: 'clock' });
    if (outcome === 'failed') showToast(texts.failed, { tone: 'failed' });
    if (outcome === 'paid') onPaid(order);
  }
  useLateVerdict(unconfirmed, (verdict) => unconfirmed && end(unconfirmed, verdict));

  function pay(order: OrderCheckout, options?: PayOptions): Promise<CheckoutOutcome> {
    if (running.current) return running.current;
    if (unconfirmed?.orderId === order.orderId) return Promise.resolve('unconfirmed');
    const isSame = sameAccount();
    const onWaiting = () => setProgress({ phase: 'waiting' });
    setProgress({ phase: 'opening' });
    running.current = payAndSettle({ ...order, name: order.product.name }, { ...options, onWaiting })
      .then(
        (outcome) => {
          if (isSame()) end(order, outcome);
          return outcome;
        },
        (error: Error): CheckoutOutcome => {
          setProgress({ phase: 'idle' });
          if (isSame()) showToast(error, { tone: 'failed' });
          return 'failed';
        },
      )
      .finally(() => (running.current = null));
    return running.current;
  }

  const { phase } = progress;
  const labels = { idle: null, opening: texts.opening, waiting: texts.waiting, unconfirmed: texts.waiting };
  /** `label` takes the place of the pay button's title while there is one. */
  return { busy: phase !== 'idle', phase, label: labels[phase], pay };
}
