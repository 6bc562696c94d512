import type { ConsultSession, ConsultSettings } from '@/contract/consults';
import { rupees } from '@/core/format/rupees';

export const lengthPrice = ({ lengths }: Pick<ConsultSettings, 'lengths'>, minutes: number) =>
  lengths.find((length) => length.minutes === minutes)?.pricePaise ?? 0;

/** The minutes of a chat of this length that are paid for. */
export function prepaidMinutesFor(minutes: number, freeSeconds: number, minMinutes: number) {
  const paidSeconds = minutes * 60 - Math.max(0, freeSeconds);
  return paidSeconds > 0 ? Math.max(1, minMinutes, Math.ceil(paidSeconds / 60)) : 0;
}

/** What credits are worth, in whole rupees. */
export const creditRupees = (credits: number, paisePerCredit: number) =>
  rupees(Math.round((credits * paisePerCredit) / 100) * 100);

/** A chat that ran counts a minute at least. */
export const chatMinutes = ({ startedAt, endedAt }: Pick<ConsultSession, 'startedAt' | 'endedAt'>) =>
  startedAt && endedAt ? Math.max(1, Math.round((Date.parse(endedAt) - Date.parse(startedAt)) / 60_000)) : 0;

type Bill = Pick<
  ConsultSession,
  'startedAt' | 'endedAt' | 'freeSeconds' | 'minMinutes' | 'billedMinutes' | 'refundedCredits'
>;

/** A short chat costs more minutes than it had, unless credits went back. */
export function paysLeast(session: Bill) {
  const { startedAt, endedAt, freeSeconds, minMinutes, billedMinutes, refundedCredits } = session;
  if (!startedAt || !endedAt || refundedCredits > 0) return false;
  const paidSeconds = (Date.parse(endedAt) - Date.parse(startedAt)) / 1000 - freeSeconds;
  return billedMinutes === minMinutes && billedMinutes > Math.ceil(paidSeconds / 60);
}

/** Takes whole rupees, and rounds down to whole rupees. */
export const afterFeePaise = (amount: number, feeBps: number) =>
  Math.floor((amount * (10_000 - feeBps)) / 10_000) * 100;

/** "₹999", "₹1.2k", "₹120k" */
export function shortMoney(paise: number) {
  const whole = Math.round(paise / 100);
  if (whole < 1000) return `₹${whole}`;
  return `₹${whole < 100_000 ? Math.round(whole / 100) / 10 : Math.round(whole / 1000)}k`;
}
