import { useEffect, useEffectEvent } from 'react';

import { useTimely } from '@/core/clock/useTimely';
import { useAuth } from '@/core/session/useAuth';

import type { Verdict } from '../Checkout';
import { followPayment } from './followPayment';
import { type OpenPayment, pays, useOpenPayments } from './useOpenPayments';

/** Money that has left an account is here by then, but for rare exceptions. */
export const USUALLY_ARRIVES_MS = 900_000;

/** An end that is older than this is no news: whoever comes back then finds the thing itself. */
const NEWS_MS = 3_600_000;

/** An earlier payment that may still arrive. Once it is late, most likely nobody has paid: its page invites to pay again. */
export type EarlierPayment = 'awaited' | 'late' | null;

/**
 * Whether a payment for one of these things was opened earlier and may still arrive, and its id. It is asked after for
 * as long as the page is there. A page that is paying passes `isPaying`: it hears of that end by itself.
 */
export function useOpenPayment(
  soldIds: readonly string[],
  isPaying: boolean,
  onEnd: (verdict: Verdict, payment: OpenPayment) => void,
) {
  const me = useAuth((auth) => auth.session?.account.id);
  const payment = useOpenPayments(({ payments }) =>
    payments.findLast((each) => each.accountId === me && pays(each, soldIds)),
  );
  const open = (!isPaying && payment) || null;
  const tell = useEffectEvent((verdict: Verdict, ended: OpenPayment) => {
    if (Date.now() - ended.at >= NEWS_MS) return;
    if (verdict === 'paid' || !ended.isGivenUp) onEnd(verdict, ended);
  });
  useEffect(() => (open ? followPayment(open, (verdict) => tell(verdict, open)) : undefined), [open]);
  const isLate = useTimely(() => !!open && Date.now() >= open.at + USUALLY_ARRIVES_MS);
  const awaited = open?.isGivenUp ? null : open;
  const earlier: EarlierPayment = awaited && (isLate ? 'late' : 'awaited');
  return { earlier, earlierId: awaited?.id };
}
