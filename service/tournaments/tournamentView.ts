import { randomInt } from 'node:crypto';
import type { SquadPlayer, Tournament, TournamentSquad } from '@/contract/tournaments';
import type { AnswerOf } from '../frame/AnswerOf';
import { keptFor } from '../frame/keptFor';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { isIn, membershipOf } from '../world/access';
import { nameTo } from '../world/names';
import type { World } from '../world/World';
import type { StoredTournament } from './StoredTournament';
import { tournamentsOf } from './storedTournaments';

/** Only the squad knows it. Letters and numbers that look alike are left out. */
export const codeOf = keptFor((_squad: TournamentSquad) =>
  Array.from({ length: 6 }, () => 'ABCDEFGHJKMNPQRSTUVWXYZ23456789'[randomInt(31)]).join(''),
);

/** Who has left the community, or was banned, plays again once they are back. */
export const playersIn = ({ members }: StoredCommunity, { players }: TournamentSquad) =>
  players.filter(({ membershipId }) => members.some((each) => each.id === membershipId && isIn(each)));

/** The squads that take up a place. */
export const squadsIn = (community: StoredCommunity, { squads }: Pick<StoredTournament, 'squads'>) =>
  squads.filter((squad) => squad.status === 'registered' && playersIn(community, squad).length > 0);

export const hasResults = ({ status, bracket }: StoredTournament) =>
  status === 'completed' && bracket.some(({ matches }) => matches.some(({ winner }) => winner !== null));

/** The final of the newest other tournament that was played to its end. */
function lastFinalFor(community: StoredCommunity, { id }: Pick<StoredTournament, 'id'>) {
  const last = tournamentsOf(community)
    .filter((other) => other.id !== id && hasResults(other))
    .toSorted((a, b) => b.startsAt.localeCompare(a.startsAt))[0];
  return last && { title: last.title, bracket: last.bracket.slice(-1) };
}

/** Who leads it now: the organiser writes to them about a prize. */
function captainOf(community: StoredCommunity, squad: TournamentSquad) {
  const here = playersIn(community, squad);
  return (
    here.find(({ membershipId }) => membershipId === squad.captain.membershipId) ?? here[0] ?? squad.captain
  );
}

/** Its players as a reader knows them. */
export function squadTo(world: World, community: StoredCommunity, squad: TournamentSquad, me: Person) {
  const named = (player: SquadPlayer) => {
    const member = community.members.find(({ id }) => id === player.membershipId);
    return member ? { ...player, alias: nameTo(world, community, member.personId, me) } : player;
  };
  return { ...squad, captain: named(captainOf(community, squad)), players: squad.players.map(named) };
}

export function tournamentView(
  world: World,
  community: StoredCommunity,
  { squads, room, ...rest }: StoredTournament,
  me: Person,
): AnswerOf<StoredTournament, Tournament> {
  const myId = membershipOf(community, me.id)?.id;
  const mine = squads.find(({ players }) => players.some(({ membershipId }) => membershipId === myId));
  const { length: taken } = squadsIn(community, { squads });
  return {
    ...rest,
    lastFinal: lastFinalFor(community, rest),
    roomReady: room !== null,
    squadsRegistered: taken,
    spotsLeft: Math.max(0, rest.maxSquads - taken),
    mySquad: mine
      ? {
          ...squadTo(world, community, { ...mine, players: playersIn(community, mine) }, me),
          isCaptain: captainOf(community, mine).membershipId === myId,
          myIgn: mine.players.find(({ membershipId }) => membershipId === myId)?.ign,
          code: codeOf(mine),
        }
      : null,
  };
}
