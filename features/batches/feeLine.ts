/*
 * Picks one sentence for an open fee; the first check that fits wins, so their order is the rule.
 */
import type { BatchFee } from '@/contract/batches';
import { dayMonth, INDIA } from '@/core/format/dates/dayWords';
import type { Strings } from '@/strings/Strings';

import { payBy } from './payBy';

type Facts = Pick<BatchFee, 'dueAt' | 'pausesAt' | 'lapsesAt' | 'overdue' | 'waits' | 'firstPayment'> & {
  oneTime?: boolean;
};

/** When an open fee is due, and what happens to the place without it. */
export function feeLine(fee: Facts, paused: boolean, now: number, texts: Strings['batches'], lang: string) {
  const { dueAt, pausesAt, lapsesAt, overdue, firstPayment } = fee;
  const day = (moment: string) => dayMonth(moment, { locale: lang, ...INDIA });
  // A pause at exactly this moment counts as past.
  const isPastPause = pausesAt !== null && Date.parse(pausesAt) <= now;
  if (fee.waits) return texts.feeWaits;
  // Must come before the next checks, or a paused first payment with a lapse date would read as
  // still awaited.
  if (paused && (isPastPause || firstPayment)) return fee.oneTime ? texts.feePausedOnce : texts.feePaused;
  if (firstPayment && lapsesAt) return texts.awaitingLine(payBy(lapsesAt, lang));
  if (pausesAt && !isPastPause) return texts.feeDueKeep(day(dueAt), payBy(pausesAt, lang));
  // Only a past pause gets this far: paused on the 12th and overdue on the 15th names the 12th.
  if (pausesAt && overdue) return texts.feeOverdue(day(pausesAt));
  return texts.feeDue(day(dueAt));
}
