const SAME = ['course', 'event', 'product', 'challenge'];

/** Under which word links name an offer; null for those without a page of their own. */
export function offerShareSlug(kind: string): string | null {
  if (kind === 'call') return 'session';
  return SAME.includes(kind) ? kind : null;
}
