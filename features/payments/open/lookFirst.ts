import { activeLocale } from '@/core/locale/activeLocale';
import { showDialog, useDialogStore } from '@/core/overlays/dialogs';
import { stringsFor } from '@/strings/stringsFor';

import type { PaidFor } from '../Checkout';
import { lookInto } from './followPayment';
import { type OpenPayment, openPaymentsFor } from './useOpenPayments';

export function askWhetherAgain() {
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

async function lookAt(payments: readonly OpenPayment[]): Promise<EarlierEnd | 'unclear' | null> {
  const looked = await Promise.all(
    payments.map(async (payment) => ({ ...payment, verdict: await lookInto(payment) })),
  );
  const paid = looked.find(({ verdict }) => verdict === 'paid');
  if (paid) return { outcome: 'paid', paidFor: paid.paidFor };
  // Who has closed a payment is asked nothing, unless the server gives no answer.
  const isUnclear = looked.some(
    ({ verdict, isGivenUp }) => verdict === undefined || (!verdict && !isGivenUp),
  );
  return isUnclear ? 'unclear' : null;
}

/**
 * Before a payment for these things is opened: those that may still arrive are looked up, and then asked about. Null:
 * nothing stands in the way of this one.
 */
export async function lookFirst(soldIds: readonly string[]): Promise<EarlierEnd | null> {
  const payments = openPaymentsFor(soldIds);
  const found = await lookAt(payments);
  if (found !== 'unclear') return found;
  if (!(await askWhetherAgain())) return { outcome: 'cancelled' };
  // The question may have stood there for long.
  const later = await lookAt(payments);
  return later === 'unclear' ? null : later;
}
