import type { OfferKind } from '@/contract/offers';

export const OFFER_KINDS: readonly OfferKind[] = [
  'course',
  'event',
  'call',
  'product',
  'challenge',
  'pick',
  'work',
];

/** The kinds whose purchase takes a coupon. */
export const DISCOUNTABLE: readonly OfferKind[] = ['course', 'event', 'call', 'product'];

export interface OfferRef {
  offer: { kind: OfferKind; id: string | null };
  couponCode?: string;
}

/** What a post offers. Its payload comes from other people and may hold anything. */
export function readOffer(
  payload: { offer?: unknown; couponCode?: unknown } | null | undefined,
): OfferRef | null {
  const { offer, couponCode } = payload ?? {};
  if (!offer || typeof offer !== 'object' || !('kind' in offer)) return null;
  const kind = OFFER_KINDS.find((known) => known === offer.kind);
  if (!kind) return null;
  const id = 'id' in offer && typeof offer.id === 'string' ? offer.id : null;
  return { offer: { kind, id }, ...(typeof couponCode === 'string' && { couponCode }) };
}
