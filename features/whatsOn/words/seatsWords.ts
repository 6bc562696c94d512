/*
 * Tells how full an item is, as words, as a share for a bar, and as the yes or no that decides on
 * booking. placesOf sets apart limited places from stock, and noneTaken and rowSeatsBar build on
 * it. seatsFill, placesWords and isFull read the seats directly, so they answer for stock as well.
 */
import type { WhatsOnCard } from '@/contract/whatsOn';
import { dayCount } from '@/core/format/dayCount';
import { dotted } from '@/core/format/dotted';

import { dayOf } from './whenWords';
import { type Words } from './Words';

/** Places with a limit; goods in stock are none. */
export const placesOf = ({ seats }: WhatsOnCard) =>
  seats?.capacity && seats.unit !== 'stock'
    ? { unit: seats.unit, capacity: seats.capacity, left: Math.max(0, seats.left) }
    : null;

/**
 * False for stock and for items without a capacity, as placesOf gives null for both.
 */
export function noneTaken(card: WhatsOnCard) {
  const places = placesOf(card);
  return places !== null && places.left >= places.capacity;
}

/** The share that is taken; a single place still shows. */
export function seatsFill({ seats }: WhatsOnCard) {
  if (!seats) return 0;
  // Nothing left is full, whether or not a capacity is known; this also catches a negative count.
  if (seats.left <= 0) return 1;
  // With no capacity known, what is left stands in for it, and the share comes out as 0.
  const capacity = seats.capacity ?? seats.left;
  // 30 left of 40 gives 0.25. 99 left of 100 would give 0.01 and is lifted to 0.04.
  return seats.left < capacity ? Math.max(0.04, (capacity - seats.left) / capacity) : 0;
}

/**
 * No bar for live items, or without limited places. Low starts at three tenths left, compared in
 * whole numbers: of 20 places, 6 are low (60 <= 60) and 7 are not. A full item is low too, so full
 * has to be looked at first.
 */
export function rowSeatsBar(words: Words, card: WhatsOnCard) {
  const places = placesOf(card);
  if (card.live || !places) return null;
  const { left, capacity, unit } = places;
  return {
    fill: seatsFill(card),
    label: left === 0 ? words.rowFull : words.leftShort(left),
    low: left * 10 <= capacity * 3,
    full: left === 0,
    a11y: words.seatsA11y(left, capacity, words.fillUnit[unit]),
  };
}

/**
 * An untouched item invites the first taker before its unit is considered, with squads worded
 * apart. Stock never gets that invitation, because noneTaken is false for it.
 */
function placesWords(words: Words, card: WhatsOnCard) {
  if (!card.seats) return null;
  const { unit, left } = card.seats;
  const capacity = card.seats.capacity ?? left;
  if (noneTaken(card)) return unit === 'squads' ? words.beFirstSquad : words.beFirst;
  if (unit === 'stock') return words.stockLeft(left, capacity);
  if (unit === 'squads') return words.squadSlotsLeft(left, capacity);
  if (unit === 'slots') return words.slotsLeft(left, capacity);
  return card.type === 'trips' && card.bookBy ? words.seatsLeftShort(left) : words.seatsLeft(left, capacity);
}

export const seatsWords = (words: Words, card: WhatsOnCard, hi = false) =>
  dotted(
    placesWords(words, card),
    card.bookBy && words.bookBy(dayOf(card.bookBy, dayCount(card.bookBy, words.asOf), hi)),
  ) || null;

/** Nothing can be booked any more, so no button may promise it. */
export const isFull = ({ seats, access }: WhatsOnCard) =>
  seats !== null && seats.left <= 0 && !access.ticketId;
