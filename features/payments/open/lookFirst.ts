import { activeLocale } from '@/core/locale/activeLocale';
import { showDialog, useDialogStore } from '@/core/overlays/dialogs';
import { stringsFor } from '@/strings/stringsFor';

import type { PaidFor } from '../Checkout';
import { lookInto } from './followPayment';
import { openPaymentFor } from './useOpenPayments';

function askWhetherAgain() {
  const { checkout, common } = stringsFor(activeLocale());
  const { title, body, yes } = checkout.again;
  return new Promise<boolean>((answer) => {
    showDialog({
      title,
      message: body,
      buttons: [
        { label: yes, onPress: () => answer(true) },
        { label: common.cancel, kind: 'quiet' },
      ],
    });
    // It goes by a button, which has acted by the time of this answer, or because another dialog takes its place.
    const stop = useDialogStore.subscribe(() => {
      stop();
      queueMicrotask(() => answer(false));
    });
  });
}

/** The earlier payment has arrived, or the person would rather wait for it. */
export type EarlierEnd =
  | { outcome: 'paid'; paidFor: PaidFor }
  | { outcome: 'cancelled'; paidFor?: undefined };

/**
 * Before a payment for these things is opened: one that may still arrive is looked up, and then asked about. Null:
 * nothing stands in the way of this one.
 */
export async function lookFirst(soldIds: readonly string[]): Promise<EarlierEnd | null> {
  const payment = openPaymentFor(soldIds);
  if (!payment) return null;
  let verdict = await lookInto(payment);
  if (!verdict && !(await askWhetherAgain())) return { outcome: 'cancelled' };
  // The question may have stood there for long.
  verdict ??= await lookInto(payment);
  return verdict === 'paid' ? { outcome: verdict, paidFor: payment.paidFor } : null;
}
