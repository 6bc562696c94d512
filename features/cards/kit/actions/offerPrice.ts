import type { OfferCardData } from '@/contract/offers';
import { rupees } from '@/core/format/rupees';

type Priced = Pick<OfferCardData, 'pricePaise' | 'finalPaise' | 'mrpPaise'>;

/** What there is to pay, and what to strike beside it: the price that a coupon lowered, else the list price. */
export function offerPrice({ pricePaise, finalPaise, mrpPaise }: Priced) {
  if (pricePaise === null) return null;
  const payPaise = finalPaise ?? pricePaise;
  const earlier = payPaise < pricePaise ? pricePaise : mrpPaise;
  return {
    payPaise,
    struckPaise: earlier && earlier > payPaise ? earlier : null,
    savedPaise: Math.max(0, pricePaise - payPaise),
  };
}

export function hubPrice(card: Priced, free: string) {
  const price = offerPrice(card);
  return price && (price.payPaise ? rupees(price.payPaise) : free);
}

export function hubWas(card: Priced) {
  const struckPaise = offerPrice(card)?.struckPaise;
  return struckPaise ? rupees(struckPaise) : null;
}
