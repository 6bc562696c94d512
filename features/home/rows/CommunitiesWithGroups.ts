import type { Group } from '@/contract/group';
import type { MyCommunity } from '@/core/communities/MyCommunity';

export interface CommunitiesWithGroups {
  list: readonly MyCommunity[];
  /** The groups of each, as far as they are known. */
  byId: Readonly<Record<string, Group[] | undefined>>;
}
