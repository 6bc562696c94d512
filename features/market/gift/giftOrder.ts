import { hasTimeFor } from '@/contract/agreed/giftMonths';
import type { GiftRecipient, NewGiftOrder } from '@/contract/gifts';
import type { GiftPlanOption } from '@/contract/market';
import { planMonths } from '@/core/format/plans';
import { spacedPhone } from '@/core/format/spacedPhone';

const PHONE_DIGITS = 8;
const MONTH_CHOICES = [1, 3, 6, 12];

export interface GiftForm {
  plan: GiftPlanOption;
  months: number;
  recipient: string;
  message: string;
  /** YYYY-MM-DD; null to hand it over at once. */
  date: string | null;
}

/** A plan is given in whole periods. Only the shortest may outlast its group: the others would be paid for nothing. */
export const monthChoices = (plan: GiftPlanOption, from?: string, lastDay?: string | null) =>
  MONTH_CHOICES.filter((months) => months % planMonths(plan.interval) === 0).filter(
    (months, at) => at === 0 || !from || !lastDay || hasTimeFor(months, from, lastDay),
  );

export const giftPaise = (plan: GiftPlanOption, months: number) =>
  plan.pricePaise * (months / planMonths(plan.interval));

export function recipientOf(text: string): GiftRecipient {
  const typed = text.trim();
  return typed.replace(/\D/g, '').length >= PHONE_DIGITS ? { toPhone: typed } : { toAlias: typed };
}

/** Where a number without its country goes when it is given in India; abroad, the platform asks for the country. */
export function asIndian(text: string) {
  const own = text.trim().startsWith('+') ? null : /^(?:0|91)?([6-9]\d{9})$/.exec(text.replace(/\D/g, ''));
  return own && spacedPhone(`+91${own[1]}`);
}

export const giftOrder = ({ plan, months, recipient, message, date }: GiftForm): NewGiftOrder => ({
  items: [{ productId: plan.productId, months, quantity: 1 }],
  gift: {
    ...recipientOf(recipient),
    ...(message.trim() && { message: message.trim() }),
    ...(date && { deliverAt: new Date(`${date.trim()}T09:00:00+05:30`).toISOString() }),
  },
});
