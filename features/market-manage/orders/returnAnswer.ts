/*
 * Works out what can still be refunded and turns the seller's form into the answer to send.
 * returnOptions sets the limits, and returnAnswer checks a part refund against them.
 */
import type { ReturnAnswer } from '@/contract/marketOrders';
import { toPaise } from '@/core/format/money';

export function returnOptions(paid: number, refunded: number) {
  // A negative refund counts as 0, and one above the payment leaves 0. A part must stay below what
  // is left: 600 left allows 599.
  const left = Math.max(0, paid - Math.max(0, refunded));
  return { left, full: left > 0, afterEarlier: left < paid, partMax: Math.max(0, left - 1) };
}

type ReturnOptions = ReturnType<typeof returnOptions>;

export const partRefundOk = (amount: number, { partMax }: ReturnOptions) =>
  Number.isInteger(amount) && amount > 0 && amount <= partMax;

export const ITEM_BACK = ['wait', 'now', 'keep'] as const;

export interface ReturnForm {
  choice: 'full' | 'part' | 'decline';
  amount: string;
  itemBack: (typeof ITEM_BACK)[number];
  address: string;
  note: string;
}

/** What to send, or the field that stands in the way. Fields that the choice hides are not sent. */
export function returnAnswer(form: ReturnForm, options: ReturnOptions): ReturnAnswer | 'amount' | 'address' {
  const answer: ReturnAnswer = { approve: form.choice !== 'decline' };
  if (form.note.trim()) answer.note = form.note.trim();
  if (!answer.approve) return answer;
  if (form.choice === 'part') {
    // An amount that cannot be read becomes 0, which partRefundOk turns down.
    answer.refundPaise = toPaise(form.amount) ?? 0;
    if (!partRefundOk(answer.refundPaise, options)) return 'amount';
  }
  if (form.itemBack === 'keep') return answer;
  // An empty address is caught by the last line, for 'wait' and 'now' alike.
  answer.returnAddress = form.address.trim();
  if (form.itemBack === 'wait') answer.waitForParcel = true;
  return answer.returnAddress ? answer : 'address';
}
