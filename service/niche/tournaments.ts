import type { Tournament, TournamentSquad } from '@/contract/tournaments';

import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { membershipOf, mySide } from '../world/access';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';

interface StoredTournament extends Omit<Tournament, 'squadsRegistered' | 'spotsLeft' | 'mySquad'> {
  squads: TournamentSquad[];
}

const DAY = 86_400_000;
/** At 22:00 in India, so many days from today. */
const nightIn = (days: number) =>
  new Date((Math.floor((Date.now() + 19_800_000) / DAY) + days) * DAY + 16.5 * 3_600_000).toISOString();

function nightCup(community: StoredCommunity): StoredTournament {
  const { id, alias } = membershipOf(community, personId('dev'))!;
  const captain = { membershipId: id, alias, ign: 'ChaiSniper' };
  return {
    id: demoId('tournament respawn night cup'),
    title: 'After-dinner cup',
    game: 'Last Island',
    format: 'squad',
    squadSize: 4,
    maxSquads: 16,
    entryFeePaise: 0,
    startsAt: nightIn(2),
    revealAt: null,
    joinBy: null,
    registrationClosesAt: null,
    resultsAt: null,
    roomReady: false,
    prizes: [{ place: 'Winner', prize: '₹2,000' }],
    sponsor: null,
    rules: 'Phones only · No emulators\nBe in the room on time',
    details: null,
    maps: ['Harbour', 'Dunes'],
    matchCount: 3,
    currentMatch: null,
    status: 'open',
    bracket: [],
    streamUrl: null,
    perspective: null,
    groupId: null,
    createdAt: nightIn(-3),
    squads: [
      {
        id: demoId('squad night shift'),
        name: 'Night shift',
        status: 'registered',
        captain,
        players: [captain],
      },
    ],
  };
}

export const tournamentsOf = keptFor((community: StoredCommunity) =>
  community.handle === 'respawn' ? [nightCup(community)] : [],
);

const tournamentBy = (community: StoredCommunity, tournamentId: string) =>
  tournamentsOf(community).find(({ id }) => id === tournamentId) ??
  refuse(404, 'tournament.not_found', 'This is no longer there');

function tournamentView(
  community: StoredCommunity,
  { squads, ...rest }: StoredTournament,
  me: Person,
): Tournament {
  const myId = membershipOf(community, me.id)?.id;
  const mine = squads.find(({ players }) => players.some(({ membershipId }) => membershipId === myId));
  return {
    ...rest,
    squadsRegistered: squads.length,
    spotsLeft: Math.max(0, rest.maxSquads - squads.length),
    mySquad: mine ? { ...mine, isCaptain: mine.captain.membershipId === myId } : null,
  };
}

on('GET /v1/communities/{communityId}/tournaments', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return { tournaments: tournamentsOf(community).map((each) => tournamentView(community, each, me)) };
});

on('GET /v1/communities/{communityId}/tournaments/{tournamentId}', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return tournamentView(community, tournamentBy(community, path.tournamentId), me);
});

on('GET /v1/communities/{communityId}/tournaments/{tournamentId}/squads', ({ world, me, path }) => ({
  squads: tournamentBy(mySide(world, me, path.communityId), path.tournamentId).squads,
}));
