import { personBy } from '../world/access';
import { aliasOf } from '../world/names';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/** A member as they see themselves, and as the team sees them. */
export function personIn(world: World, community: StoredCommunity, personId: string) {
  const { displayName, avatarKey } = personBy(world, personId);
  return { name: displayName, alias: aliasOf(community, personId), avatarKey: avatarKey ?? null };
}
