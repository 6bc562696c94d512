import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

interface Ban {
  community: StoredCommunity;
  who: string;
  by: Person;
}

/** What somebody took for nothing is free for others once they are banned, or their account is gone. Each area ends its own. */
export const endsWithBan: ((world: World, ban: Ban) => void)[] = [];
