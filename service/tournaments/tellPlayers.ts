/*
 * Notifies the members who play in the given squads and are still in the community; callers narrow
 * the audience by passing a copy of the tournament with fewer squads.
 */
import { type Words, asWritten } from '../frame/words';
import { notify } from '../people/notifications';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { isIn } from '../world/access';
import type { StoredTournament } from './StoredTournament';

/** Everybody in a squad hears of the room, a cancellation and the results. */
export function tell(
  world: World,
  community: StoredCommunity,
  { id, title, squads }: StoredTournament,
  body: Words,
) {
  // Players are stored by membership, notifications by person, so the member list links the two.
  const players = squads.flatMap((squad) => squad.players.map(({ membershipId }) => membershipId));
  for (const member of community.members.filter((each) => isIn(each) && players.includes(each.id)))
    notify(world, member.personId, {
      type: 'tournament.changed',
      title: asWritten(community.name, title),
      body,
      communityId: community.id,
      link: `/community/${community.id}/tournaments/${id}`,
    });
}
