import { ApiError } from '@/core/api/ApiError';

import type { Verdict } from '../Checkout';
import { readAgainWhenPaid } from '../readAgainWhenPaid';
import { pause, POLL_MS, SETTLE_MS, verdictOn } from '../waits';
import { forgetPayment, type OpenPayment, useOpenPayments } from './useOpenPayments';

const SLOWEST_MS = 15_000;

type Tell = (verdict: Verdict) => void;

const waiting = new Map<string, Set<Tell>>();

/** The end of a payment is known: it is forgotten here, and told once to all who wait for it. */
export function endPayment(id: string, verdict: Verdict) {
  const payment = useOpenPayments.getState().payments.find((each) => each.id === id);
  if (!payment) return;
  const tells = [...(waiting.get(id) ?? [])];
  forgetPayment(id);
  if (verdict === 'paid') readAgainWhenPaid();
  for (const tell of tells) tell(verdict);
}

/** What the server says by now: null while it has seen no money, undefined when it gave no answer. */
export async function lookInto({ id, paidFor, isInPlay }: OpenPayment): Promise<Verdict | null | undefined> {
  if (isInPlay) await (await import('../play/restorePlayPurchases')).restorePlayPurchases();
  const verdict = await verdictOn(paidFor, 0).catch((error: unknown) =>
    error instanceof ApiError && error.status === 404 ? ('cancelled' as const) : undefined,
  );
  if (verdict) endPayment(id, verdict);
  return verdict;
}

async function askOn(payment: OpenPayment, tells: Set<Tell>) {
  for (let ms = POLL_MS; tells.size > 0; ms = Math.min(ms * 1.3, SLOWEST_MS)) {
    if (await lookInto(payment)) return;
    // Most likely nobody has paid it.
    if (payment.isGivenUp && Date.now() - payment.at > SETTLE_MS) return;
    await pause(ms);
  }
}

/** Asks what became of a payment for as long as somebody waits for it, ever more slowly. */
export function followPayment(payment: OpenPayment, tell: Tell) {
  const { id } = payment;
  const tells = waiting.get(id) ?? new Set<Tell>();
  tells.add(tell);
  if (tells.size === 1) {
    waiting.set(id, tells);
    void askOn(payment, tells);
  }
  return () => {
    tells.delete(tell);
    if (tells.size === 0) waiting.delete(id);
  };
}
