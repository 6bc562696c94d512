import { personBy } from './access';
import { aliasOf } from './names';
import type { StoredCommunity } from './StoredCommunity';
import type { World } from './World';

/** A member as they see themselves, and as the team sees them. */
export function personIn(world: World, community: StoredCommunity, personId: string) {
  const { displayName, avatarKey } = personBy(world, personId);
  return { name: displayName, alias: aliasOf(community, personId), avatarKey: avatarKey ?? null };
}
