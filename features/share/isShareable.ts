/**
 * Looks the status up among those listed for its kind; a boolean status is itself the answer, and
 * an empty one means no.
 */
const OPEN: Partial<Record<string, readonly string[]>> = {
  course: ['published'],
  event: ['published'],
  product: ['active'],
  tests: ['active'],
  batch: ['open', 'full'],
  challenge: ['published'],
  tournament: ['open', 'closed', 'live'],
  giveaway: ['open'],
  live: ['scheduled', 'live'],
  reel: ['published'],
};

/** Says whether others would find something behind the link of an item. */
export function isShareable(kind: string, status: string | boolean | null | undefined): boolean {
  if (typeof status === 'boolean') return status;
  if (!status) return false;
  // Own keys only: a kind such as "constructor" would otherwise find something inherited.
  const open = Object.hasOwn(OPEN, kind) ? OPEN[kind] : undefined;
  // A kind that is not listed passes with any status but "draft".
  return open ? open.includes(status) : status !== 'draft';
}
