import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';

/** The keys of the items that a creator keeps out of what's on. */
export const hiddenOf = keptFor((_community: StoredCommunity) => new Set<string>());
