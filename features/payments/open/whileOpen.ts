import type { CheckoutOutcome, PaidFor } from '../Checkout';
import { endPayment } from './followPayment';
import { giveUpPayment, idOf, openPaymentsFor, type PaymentTraits, rememberPayment } from './useOpenPayments';

/**
 * Runs one payment, and remembers it from before it opens until its end is known. `pay` calls `mayHavePaid` once
 * the payer may have paid: an error after that says nothing about the money.
 */
export async function whileOpen<Outcome extends CheckoutOutcome>(
  paidFor: PaidFor,
  soldIds: readonly string[],
  pay: (mayHavePaid: () => void) => Promise<Outcome>,
  traits?: PaymentTraits,
): Promise<Outcome> {
  const id = idOf(paidFor);
  // A second try that is given up says nothing about the first.
  const wasOpen = openPaymentsFor([id]).some(({ isGivenUp }) => !isGivenUp);
  let isUnclear = wasOpen;
  rememberPayment(paidFor, soldIds, traits);
  const outcome = await pay(() => {
    isUnclear = true;
  }).catch((error: unknown) => {
    if (!isUnclear) giveUpPayment(id);
    throw error;
  });
  if (outcome === 'paid' || outcome === 'failed') endPayment(id, outcome);
  if (outcome === 'cancelled' && !wasOpen) giveUpPayment(id);
  return outcome;
}
