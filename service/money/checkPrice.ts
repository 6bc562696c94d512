import { refuse } from '../frame/Refusal';

/** With it the dearest bag still adds up to a number that is exact. */
const MOST_PAISE = 100_000_000;

export function mustNotBeTooDear(prices: (number | null | undefined)[]) {
  if (prices.some((paise) => (paise ?? 0) > MOST_PAISE))
    refuse(422, 'price.too_high', 'A price can be ₹10,00,000 at most');
}
