/*
 * Narrows an unknown payload to the horoscope that a card can draw. A bad date refuses the whole
 * payload, while gaps in the texts and details are filled sign by sign.
 */
import type { HoroscopeDetails, HoroscopePayload, Sign } from '@/contract/nichePosts';
import { fieldsOf, numberOf, oneOf, textOf } from '@/core/posts/payloadFields';
import { SIGNS } from '@/features/cards/niche/signs';

/**
 * Walks `SIGNS` and not the given keys, so a missing sign still gets an entry and an unknown key
 * is left out.
 */
function bySign<Value>(given: unknown, read: (value: unknown) => Value) {
  const values = fieldsOf(given);
  return Object.fromEntries(SIGNS.map((sign) => [sign, read(values[sign])])) as Record<Sign, Value>;
}

function detailsOf(value: unknown): HoroscopeDetails {
  const { colour, number, bestTime } = fieldsOf(value);
  return { colour: textOf(colour), number: numberOf(number), bestTime: textOf(bestTime) };
}

/** What the card shows of a horoscope post; null without a day. */
export function horoscopeOf(payload: unknown): HoroscopePayload | null {
  const { date, period, variants, details } = fieldsOf(payload);
  // The pattern alone would let 2024-13-01 through; `Date.parse` gives NaN for it, so it is
  // refused.
  if (typeof date !== 'string' || !/^\d{4}-\d\d-\d\d$/.test(date) || !Date.parse(date)) return null;
  return {
    type: 'horoscope',
    date,
    period: oneOf(['week', 'month'], period),
    variants: bySign(variants, (text) => textOf(text) ?? ''),
    details: bySign(details, detailsOf),
  };
}
