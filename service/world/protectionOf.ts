import type { ProtectionSettings } from '@/contract/protection';
import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from './StoredCommunity';

/** What members may do with posts, as new groups start. */
export const protectionOf = keptFor((_community: StoredCommunity): ProtectionSettings => ({
  screenshotBlock: false,
  copyForward: true,
}));
