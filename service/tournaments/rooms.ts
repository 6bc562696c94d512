/*
 * Gives out a tournament's room and tells squads about it. The route hands the stored room to
 * staff, or to a registered squad once its opening time has come. Apart from that, tellOfRoom
 * compares what squads can see now with what seenRoom remembers for the same tournament, and sends
 * news when the two differ. It runs from the task that visits the tournaments every second and at
 * the end of a PATCH, so both share that memory and a change is told once.
 */
import { isDeepStrictEqual } from 'node:util';
import { ROOM_LEAD_MS } from '@/contract/agreed/waits';
import { refuse } from '../frame/Refusal';
import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { isStaff, mySide } from '../world/access';
import type { StoredTournament } from './StoredTournament';
import { tournamentsOf } from './storedTournaments';
import { tell } from './tellPlayers';
import { tournamentBy } from './storedTournaments';
import { tournamentView } from './tournamentView';

/**
 * A reveal time wins over joinBy; with neither, the room opens ROOM_LEAD_MS before the start.
 */
const roomOpensAt = ({ revealAt, joinBy, startsAt }: StoredTournament) => {
  const told = revealAt ?? joinBy;
  return told ? Date.parse(told) : Date.parse(startsAt) - ROOM_LEAD_MS;
};

on('GET /v1/communities/{communityId}/tournaments/{tournamentId}/room', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const { mySquad } = tournamentView(world, community, tournament, me);
  const mayEnter = mySquad?.status === 'registered' && roomOpensAt(tournament) <= Date.now();
  // Staff need not wait for the opening, but a room that is not set yet is refused to them as
  // well.
  if (!tournament.room || !(mayEnter || isStaff(community, me.id)))
    return refuse(403, 'tournament.room_closed', 'The room is not open to you');
  return tournament.room;
});

/** The room that the squads can see; none before it opens, nor once nobody plays any more. */
export const openRoom = (tournament: StoredTournament) =>
  ['completed', 'cancelled'].includes(tournament.status) || roomOpensAt(tournament) > Date.now()
    ? null
    : tournament.room;

/** The one that they saw at the last look. */
export const seenRoom = keptFor((tournament: StoredTournament) => ({ room: openRoom(tournament) }));

/** Squads hear of their room when it opens, and of each change from then on. */
export function tellOfRoom(world: World, community: StoredCommunity, tournament: StoredTournament) {
  const seen = seenRoom(tournament);
  const before = seen.room;
  // Stored before the early return, so a room that closes is forgotten as null and counts as newly
  // set if it opens again.
  seen.room = openRoom(tournament);
  // Compared by content, because a PATCH that sends the same room again still stores a new object.
  if (!seen.room || isDeepStrictEqual(seen.room, before)) return;
  const squads = tournament.squads.filter(({ status }) => status === 'registered');
  tell(world, community, { ...tournament, squads }, before ? 'The room has changed' : 'The room is set');
}

everySecond((world) => {
  for (const community of world.communities)
    for (const tournament of tournamentsOf(community)) tellOfRoom(world, community, tournament);
});
