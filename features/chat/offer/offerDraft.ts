import type { NewMessage } from '@/contract/groupMessage';
import type { OfferPayload } from '@/contract/messagePayload';
import type { OfferCardData, OfferKind } from '@/contract/offers';
import { platformTime } from '@/core/clock/platformTime';
import { DISCOUNTABLE } from '@/features/cards/offers/readOffer';

const HOUR_MS = 3_600_000;

export interface OfferDraft {
  kind: OfferKind;
  itemId: string | null;
  discountType: 'none' | 'percent' | 'amount';
  /** As typed: a percentage, or rupees. */
  discount: string;
  /** 0: no end. */
  hours: number;
  text: string;
}

export const NEW_OFFER: OfferDraft = {
  kind: 'course',
  itemId: null,
  discountType: 'none',
  discount: '',
  hours: 72,
  text: '',
};

export const takesDiscount = (card: OfferCardData | undefined) =>
  Boolean(card?.pricePaise && DISCOUNTABLE.includes(card.kind));

export function discountOf(
  { discountType: type, discount, hours }: OfferDraft,
  now: number,
): OfferPayload['discount'] {
  if (type === 'none') return undefined;
  const value = Math.round(Number(discount) * (type === 'percent' ? 1 : 100));
  return { type, value, ...(hours > 0 && { validTill: new Date(now + hours * HOUR_MS).toISOString() }) };
}

/** The card as members will see it; null when the discount takes nothing off, or leaves nothing to pay. */
export function discounted(card: OfferCardData, discount: OfferPayload['discount']): OfferCardData | null {
  if (!discount || !card.pricePaise) return card;
  const { type, value, validTill = null } = discount;
  const offPaise = type === 'percent' ? Math.round((card.pricePaise * value) / 100) : value;
  if (!(offPaise > 0 && offPaise < card.pricePaise)) return null;
  return {
    ...card,
    finalPaise: card.pricePaise - offPaise,
    coupon: { code: '', type, value, valid: true, validTill },
  };
}

export function offerMessage(draft: OfferDraft, id: string, now = platformTime()): NewMessage {
  const discount = discountOf(draft, now);
  return {
    kind: 'offer',
    body: draft.text.trim() || undefined,
    payload: { offer: { kind: draft.kind, id }, ...(discount && { discount }) },
    attachments: [],
    silent: false,
    commentsEnabled: true,
  };
}
