/** Answers that were fetched ahead and that no screen has shown yet: the first to go when room is needed. */
const warmed = new Set<string>();

export function markWarmed(hashes: Iterable<string>) {
  for (const hash of hashes) warmed.add(hash);
}

export const isWarmedUnopened = (hash: string) => warmed.has(hash);

export const unmarkWarmed = (hash: string) => warmed.delete(hash);
