import type { OfferCardData } from '@/contract/offers';
import { dotted } from '@/core/format/dotted';
import { shortUntil } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

import { offerPrice } from '../kit/actions/offerPrice';

/** A card that was read a while ago must not promise a discount that has run out since. */
export function asOf(card: OfferCardData, now: number): OfferCardData {
  const { coupon } = card;
  if (!coupon?.valid || !coupon.validTill || Date.parse(coupon.validTill) > now) return card;
  return { ...card, finalPaise: null, coupon: { ...coupon, valid: false } };
}

/** The word before the price of the cheapest of several tickets. */
export const fromWord = (card: OfferCardData, strings: Strings) =>
  card.event?.priceFrom && offerPrice(card)?.payPaise ? strings.events.tiers.from('').trim() : null;

/** "₹99.80 off till 12 Jan". */
export function couponWords(card: OfferCardData, strings: Strings) {
  const savedPaise = offerPrice(card)?.savedPaise;
  if (!savedPaise || !card.coupon?.valid) return null;
  const { off, offTill } = strings.offers;
  const { validTill } = card.coupon;
  if (!validTill) return off(rupees(savedPaise));
  return offTill(rupees(savedPaise), shortUntil(validTill));
}

/** "₹399.20 · ₹99.80 off till 12 Jan". */
export function priceWords(card: OfferCardData, strings: Strings) {
  const price = offerPrice(card);
  if (!price) return null;
  if (!price.payPaise) return strings.offers.free;
  const amount = [fromWord(card, strings), rupees(price.payPaise)].filter(Boolean).join(' ');
  return dotted(amount, couponWords(card, strings));
}
