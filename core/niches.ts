import type { NicheKey } from '@/contract/niche';

/** The order in which people choose from them. */
export const NICHE_ORDER: readonly NicheKey[] = [
  'trading_finance',
  'exam_prep',
  'fitness',
  'careers',
  'wellness',
  'cooking',
  'travel',
  'lifestyle_fashion',
  'gadgets_tech',
  'other',
  'spiritual_astrology',
  'music_dance',
  'languages',
  'coding_skills',
  'parenting_kids',
  'beauty',
  'arts_crafts',
  'business',
  'gaming',
  'sports',
  'health_nutrition',
  'ai_tools',
];

export const isNicheKey = (value: unknown): value is NicheKey =>
  (NICHE_ORDER as readonly unknown[]).includes(value);
