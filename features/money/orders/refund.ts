import type { CommunityOrder } from '@/contract/teamOrders';
import { fromPaise, typedPaise } from '@/core/format/money';
import { useAuth } from '@/core/session/useAuth';
import { restPaise } from '@/features/selling/refundOrder';

/** One for the whole page. */
export interface RefundDraft {
  reason: string;
  /** Rupees as typed; blank for all that is left. */
  amount: string;
}

/** What a helper bought, somebody else of the team decides about. */
export const isOwnOrder = ({ buyer }: Pick<CommunityOrder, 'buyer'>) =>
  buyer.id === useAuth.getState().session?.account.id;

export const canRefund = (order: CommunityOrder) =>
  Boolean(order.paidAt) && order.status !== 'refunded' && restPaise(order) > 0 && !isOwnOrder(order);

/** What the draft would give back; null for a text that is no amount or more than is left. */
export function refundPaise({ amount }: RefundDraft, order: CommunityOrder): number | null {
  const rest = restPaise(order);
  if (!amount.trim()) return rest;
  const paise = typedPaise(amount);
  return paise && paise <= rest ? paise : null;
}

/** Without an amount all of the order goes back: only a text that is none may leave it out. */
export function refundBody({ reason, amount }: RefundDraft) {
  const amountPaise = amount.trim() ? Math.round(Number(amount) * 100) : 0;
  return { reason: reason.trim(), ...(amountPaise > 0 && { amountPaise }) };
}

/** The draft with its amount as a plain number: "2,000" is none to the body above. */
export const plainDraft = ({ reason, amount }: RefundDraft): RefundDraft => ({
  reason,
  amount: fromPaise(typedPaise(amount)),
});
