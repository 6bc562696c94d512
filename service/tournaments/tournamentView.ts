import { randomInt } from 'node:crypto';
import type { Tournament, TournamentSquad } from '@/contract/tournaments';
import { keptFor } from '../frame/keptFor';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import { membershipOf } from '../world/access';
import type { StoredTournament } from './StoredTournament';
import { tournamentsOf } from './storedTournaments';

/** Only the squad knows it. Letters and numbers that look alike are left out. */
export const codeOf = keptFor((_squad: TournamentSquad) =>
  Array.from({ length: 6 }, () => 'ABCDEFGHJKMNPQRSTUVWXYZ23456789'[randomInt(31)]).join(''),
);

export const hasResults = ({ status, bracket }: StoredTournament) =>
  status === 'completed' && bracket.length > 0;

/** The final of the newest other tournament that was played to its end. */
function lastFinalFor(community: StoredCommunity, { id }: Pick<StoredTournament, 'id'>) {
  const last = tournamentsOf(community)
    .filter((other) => other.id !== id && hasResults(other))
    .toSorted((a, b) => b.startsAt.localeCompare(a.startsAt))[0];
  return last && { title: last.title, bracket: last.bracket.slice(-1) };
}

export function tournamentView(
  community: StoredCommunity,
  { squads, room, ...rest }: StoredTournament,
  me: Person,
): Tournament {
  const myId = membershipOf(community, me.id)?.id;
  const mine = squads.find(({ players }) => players.some(({ membershipId }) => membershipId === myId));
  return {
    ...rest,
    lastFinal: lastFinalFor(community, rest),
    roomReady: room !== null,
    squadsRegistered: squads.length,
    spotsLeft: Math.max(0, rest.maxSquads - squads.length),
    mySquad: mine ? { ...mine, isCaptain: mine.captain.membershipId === myId, code: codeOf(mine) } : null,
  };
}
