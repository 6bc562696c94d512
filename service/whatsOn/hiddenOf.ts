import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';

/** The keys of the items that a creator keeps out of what's on. */
export const hiddenOf = keptFor(
  // Vikram rehearses interviews with the members of First Offer alone.
  (_community: StoredCommunity) => new Set([`slot:${demoId('session firstoffer rehearsal')}`]),
);
