import type { GiftRecipient, NewGiftOrder } from '@/contract/gifts';
import type { GiftPlanOption } from '@/contract/market';

const PHONE_DIGITS = 8;
const MONTH_CHOICES = [1, 3, 6, 12];
const MONTHS_IN: Partial<Record<string, number>> = { month: 1, quarter: 3, year: 12 };

export interface GiftForm {
  plan: GiftPlanOption;
  months: number;
  recipient: string;
  message: string;
  /** YYYY-MM-DD; null to hand it over at once. */
  date: string | null;
}

const periodOf = ({ interval }: GiftPlanOption) => MONTHS_IN[interval] ?? 1;

/** A plan is given in whole periods. */
export const monthChoices = (plan: GiftPlanOption) =>
  MONTH_CHOICES.filter((months) => months % periodOf(plan) === 0);

export const giftPaise = (plan: GiftPlanOption, months: number) =>
  plan.pricePaise * (months / periodOf(plan));

export function recipientOf(text: string): GiftRecipient {
  const typed = text.trim();
  return typed.replace(/\D/g, '').length >= PHONE_DIGITS ? { toPhone: typed } : { toAlias: typed };
}

export const giftOrder = ({ plan, months, recipient, message, date }: GiftForm): NewGiftOrder => ({
  items: [{ productId: plan.productId, months, quantity: 1 }],
  gift: {
    ...recipientOf(recipient),
    ...(message.trim() && { message: message.trim() }),
    ...(date && { deliverAt: new Date(`${date.trim()}T09:00:00+05:30`).toISOString() }),
  },
});
