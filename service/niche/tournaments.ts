/*
 * Keeps the tournaments of a community and serves them as a list, singly, and by their squads and
 * room. What a reader gets of a tournament passes through tournamentView, which takes out the
 * stored room and squads and adds counts and the reader's own squad. The room's details are given
 * out only by the room route, to staff or, once it has opened, to players of a registered squad.
 */
import { randomInt } from 'node:crypto';
import type { Tournament, TournamentRoom, TournamentSquad } from '@/contract/tournaments';

import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { isStaff, membershipOf, mySide } from '../world/access';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';

/**
 * The four omitted fields are worked out from room and squads for each reader, so they cannot
 * drift away from what is stored.
 */
export interface StoredTournament extends Omit<
  Tournament,
  'squadsRegistered' | 'spotsLeft' | 'mySquad' | 'roomReady'
> {
  room: TournamentRoom | null;
  squads: TournamentSquad[];
}

/**
 * The helper below adds 19,800,000 ms, the 5.5 hours that India is ahead of UTC, before it cuts to
 * whole days, so that the day turns at Indian midnight. 16.5 hours after midnight UTC is 22:00 in
 * India. At 20:00 UTC it is already the next day there, so nightIn(0) then gives 16:30 UTC of that
 * next day.
 */
const DAY = 86_400_000;
/** At 22:00 in India, so many days from today. */
const nightIn = (days: number) =>
  new Date((Math.floor((Date.now() + 19_800_000) / DAY) + days) * DAY + 16.5 * 3_600_000).toISOString();

function nightCup(community: StoredCommunity): StoredTournament {
  // This person has to be a member of the community already; without the membership the
  // destructuring throws.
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
    room: null,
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

function demoTournaments(community: StoredCommunity): StoredTournament[] {
  const cup = nightCup(community);
  const bracket = [{ name: 'Final', matches: [{ a: 'Night shift', b: 'Ravens', winner: 0 as const }] }];
  // A second call gives the finished cup squads of its own, where a spread of cup would share them
  // with the open one. randomInt leaves out its upper bound, so the room id has seven digits and
  // the password four.
  const monsoon: StoredTournament = {
    ...nightCup(community),
    id: demoId('tournament respawn monsoon cup'),
    title: 'Monsoon cup',
    startsAt: nightIn(-12),
    createdAt: nightIn(-20),
    status: 'completed',
    bracket,
    room: { roomId: String(randomInt(1e6, 1e7)), password: String(randomInt(1e3, 1e4)) },
  };
  return [{ ...cup, lastFinal: { title: monsoon.title, bracket } }, monsoon];
}

export const tournamentsOf = keptFor((community: StoredCommunity) =>
  community.handle === 'respawn' ? demoTournaments(community) : [],
);

const tournamentBy = (community: StoredCommunity, tournamentId: string) =>
  tournamentsOf(community).find(({ id }) => id === tournamentId) ??
  refuse(404, 'tournament.not_found', 'This is no longer there');

/**
 * Room and squads are taken out of the rest so that the spread cannot carry them to the reader.
 * With 16 places and 1 squad, spotsLeft is 15; it stops at 0 if there are ever more squads than
 * places.
 */
export function tournamentView(
  community: StoredCommunity,
  { squads, room, ...rest }: StoredTournament,
  me: Person,
): Tournament {
  const myId = membershipOf(community, me.id)?.id;
  const mine = squads.find(({ players }) => players.some(({ membershipId }) => membershipId === myId));
  return {
    ...rest,
    roomReady: room !== null,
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

const ROOM_LEAD_MS = 15 * 60_000;

on('GET /v1/communities/{communityId}/tournaments/{tournamentId}/room', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const { mySquad, revealAt, joinBy, startsAt } = tournamentView(community, tournament, me);
  // A reveal time goes before a joining time. Only with neither does the lead count: a start at
  // 22:00 opens the room at 21:45.
  const told = revealAt ?? joinBy;
  const opensAt = told ? Date.parse(told) : Date.parse(startsAt) - ROOM_LEAD_MS;
  const mayEnter = mySquad?.status === 'registered' && opensAt <= Date.now();
  // Staff need neither a squad nor the opening time, but a room that is not set is refused to them
  // too.
  if (!tournament.room || !(mayEnter || isStaff(community, me.id)))
    return refuse(403, 'tournament.room_closed', 'The room is not open to you');
  return tournament.room;
});
