/*
 * Holds the twelve signs and matches loose text to them: " Leo " gives 'leo', a number gives null.
 */
import type { Sign } from '@/contract/nichePosts';

export const SIGNS: readonly Sign[] = [
  'aries',
  'taurus',
  'gemini',
  'cancer',
  'leo',
  'virgo',
  'libra',
  'scorpio',
  'sagittarius',
  'capricorn',
  'aquarius',
  'pisces',
];

/** Anything else counts as no sign. */
export const signOf = (value: unknown) =>
  SIGNS.find((sign) => typeof value === 'string' && sign === value.trim().toLowerCase()) ?? null;
