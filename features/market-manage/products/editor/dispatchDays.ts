/*
 * Reads typed dispatch days into a range and writes a range back as text.
 */
import type { ProductShipping } from '@/contract/market';
import { plainDigits } from '@/kit/fields/digits';

export type DispatchDays = NonNullable<ProductShipping['dispatchDays']>;

const MOST_DAYS = 90;

/** Null for an empty text, undefined for one that cannot be read. */
export function parseDispatch(text: string): DispatchDays | null | undefined {
  if (!text.trim()) return null;
  // One number serves as both ends: "4" is 4 to 4.
  const [, from, to = from] =
    plainDigits(text.trim()).match(/^(\d{1,2})(?:\s*(?:[-–—]|to)\s*(\d{1,2}))?$/i) ?? [];
  // Without a match both are NaN, which fails the comparison below.
  const [min, max] = [Number(from), Number(to)];
  return min <= max && max <= MOST_DAYS ? { min, max } : undefined;
}

export function dispatchText(days: DispatchDays | null | undefined) {
  if (!days) return '';
  return days.min === days.max ? `${days.min}` : `${days.min}–${days.max}`;
}
