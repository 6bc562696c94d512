import { refuse } from '../frame/Refusal';
import { isStaff, membershipOf } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';

/** Whoever is muted says nothing anywhere in the community. They read, react and delete. */
export function mustNotBeMuted(community: StoredCommunity, me: Person) {
  const until = membershipOf(community, me.id)?.silencedUntil;
  if (until && until > new Date().toISOString() && !isStaff(community, me.id))
    refuse(403, 'membership.muted', 'You cannot post here for now', { until });
}
