/*
 * Keeps a list's collection counts in step with its picks, and writes commission amounts briefly.
 */
import type { ManagedPickList } from '@/contract/picks';
import { rupees } from '@/core/format/rupees';

/** Collections keep their order; empty ones go, and new ones come last. */
export function recount(list: ManagedPickList): ManagedPickList {
  // Starting known names at 0 fixes their order, because a Map keeps the order of first insertion.
  const counts = new Map(list.collections.map(({ name }) => [name, 0]));
  for (const { collection } of list.picks)
    if (collection) counts.set(collection, (counts.get(collection) ?? 0) + 1);
  return { ...list, collections: [...counts].flatMap(([name, count]) => (count > 0 ? { name, count } : [])) };
}

/**
 * 250,000 paise gives ₹2.5k.
 */
export const commissionText = (paise: number) =>
  paise >= 100_000 ? `₹${(paise / 100_000).toFixed(1)}k` : rupees(paise);
