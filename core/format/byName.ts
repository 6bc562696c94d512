const collators = new Map<string, Intl.Collator>();

/** Sorts names as people of that language do. */
export function byName(a: string, b: string, locale?: string) {
  let collator = collators.get(locale ?? '');
  if (!collator) {
    collator = new Intl.Collator(locale);
    collators.set(locale ?? '', collator);
  }
  return collator.compare(a, b);
}
