import type { Tournament, TournamentSquad } from '@/contract/tournaments';
import { refuse } from '../frame/Refusal';
import { checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { hasCome, hasPassed } from '../frame/indiaDays';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { membershipOf, mySide } from '../world/access';
import type { StoredTournament } from './StoredTournament';
import { tournamentsOf } from './storedTournaments';
import { codeOf, playersIn, squadsIn, squadTo, tournamentView } from './tournamentView';
import { tournamentBy } from './storedTournaments';

/*
 * Cups:
 *
 * 1. Its places are taken by squads that have a player left in the community.
 * 2. Until the start friends join a squad with its code, in the place of who has left, too, and players can put
 *    their name in the game right, or withdraw. The others in their squad hear of it.
 * 3. Once its captain has left, the next player leads a squad.
 * 4. Players are reminded of the start as guests of an event are.
 * 5. Whoever runs a cup takes squads out, and lets them back in while a place is free.
 */

on('GET /v1/communities/{communityId}/tournaments', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return { tournaments: tournamentsOf(community).map((each) => tournamentView(world, community, each, me)) };
});

on('GET /v1/communities/{communityId}/tournaments/{tournamentId}', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return tournamentView(world, community, tournamentBy(community, path.tournamentId), me);
});

on('GET /v1/communities/{communityId}/tournaments/{tournamentId}/squads', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const { squads } = tournamentBy(community, path.tournamentId);
  // Nobody is drawn against a squad that has left, and counts no more.
  const here = squads.filter(
    (squad) => squad.status !== 'registered' || playersIn(community, squad).length > 0,
  );
  return { squads: here.map((squad) => squadTo(world, community, squad, me)) };
});

export const ONE = '/v1/communities/{communityId}/tournaments/{tournamentId}';

type Timed = Pick<Tournament, 'status' | 'startsAt' | 'registrationClosesAt'>;

/** Players may still join a squad that is in, also once all places for squads are taken. */
export const takesPlayers = ({ status, startsAt }: Pick<Timed, 'status' | 'startsAt'>) =>
  status === 'open' && !hasCome(startsAt);

/** Squads may still come in, until the time that players read. */
export const isEnterable = (tournament: Timed) =>
  takesPlayers(tournament) && !hasPassed(tournament.registrationClosesAt);

const refuseSecond = () => refuse(409, 'tournament.entered', 'You are in a squad already');

function entering(world: World, me: Person, path: { communityId: string; tournamentId: string }) {
  const community = mySide(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const { id: membershipId, alias } =
    membershipOf(community, me.id) ?? refuse(403, 'membership.required', 'Join the community first');
  const view = tournamentView(world, community, tournament, me);
  return { community, tournament, me: { membershipId, alias }, view };
}

function mustBeFree({ squads }: StoredTournament, name: string, own?: TournamentSquad) {
  if (squads.some((squad) => squad !== own && squad.name.toLowerCase() === name.toLowerCase()))
    refuse(409, 'tournament.name_taken', 'Another squad has this name');
}

on(`POST ${ONE}/squads`, ({ world, me, path, body }) => {
  const { community, tournament, me: mine, view } = entering(world, me, path);
  if (view.mySquad) refuseSecond();
  if (!isEnterable(view)) refuse(409, 'tournament.closed', 'Registration is closed');
  const name = checkText(body, 'name', { max: 40 });
  if (view.spotsLeft <= 0) refuse(409, 'tournament.full', 'All places are taken');
  mustBeFree(tournament, name);
  const captain = { ...mine, ign: checkText(body, 'captainIgn', { max: 40 }) };
  tournament.squads.push({ id: nextId(), name, status: 'registered', captain, players: [captain] });
  return tournamentView(world, community, tournament, me);
});

/** Whoever registered instead of joining friends leaves nobody behind. Later the squads are settled. */
const mayChangeSquad = ({ mySquad, ...tournament }: Tournament) =>
  mySquad?.status === 'registered' && mySquad.players.length === 1 && isEnterable(tournament);

on(`POST ${ONE}/squads/join`, ({ world, me, path, body }) => {
  const { community, tournament, me: mine, view } = entering(world, me, path);
  const { mySquad } = view;
  if (mySquad && !mayChangeSquad(view)) refuseSecond();
  if (!takesPlayers(view)) refuse(409, 'tournament.closed', 'Registration is closed');
  const code = checkText(body, 'code', { max: 20 }).toUpperCase();
  const squad =
    squadsIn(community, tournament).find((each) => codeOf(each) === code) ??
    refuse(404, 'tournament.no_squad', 'No squad has this code');
  if (squad.id === mySquad?.id) refuseSecond();
  const here = playersIn(community, squad);
  if (here.length >= tournament.squadSize) refuse(409, 'tournament.squad_full', 'This squad is full');
  const player = { ...mine, ign: checkText(body, 'ign', { max: 40 }) };
  const { players } = squad;
  // Who has left keeps their place until a friend needs it.
  if (players.length >= tournament.squadSize)
    players.splice(
      players.findIndex((each) => !here.includes(each)),
      1,
    );
  players.push(player);
  tournament.squads = tournament.squads.filter(({ id }) => id !== mySquad?.id);
  return tournamentView(world, community, tournament, me);
});

function withdraw(tournament: StoredTournament, squad: TournamentSquad, who: string) {
  squad.players = squad.players.filter(({ membershipId }) => membershipId !== who);
  if (squad.players.length === 0) tournament.squads = tournament.squads.filter((each) => each !== squad);
}

// In the room, nobody knows a player whose name was mistyped.
on(`PATCH ${ONE}/squads/mine`, ({ world, me, path, body }) => {
  const { community, tournament, me: mine, view } = entering(world, me, path);
  const squad = tournament.squads.find(({ id }) => id === view.mySquad?.id);
  const ign = checkText(body, 'ign', { max: 40 });
  if (!squad || !takesPlayers(view)) return refuse(409, 'tournament.closed', 'Registration is closed');
  const own = [squad.captain, ...squad.players].filter(
    ({ membershipId }) => membershipId === mine.membershipId,
  );
  // Whoever plays alone is listed, and may be drawn, by it.
  if (tournament.format === 'solo') {
    mustBeFree(tournament, ign, squad);
    const rename = (name: string) => (name === squad.name ? ign : name);
    tournament.bracket = tournament.bracket.map((round) => ({
      ...round,
      matches: round.matches.map((match) => ({ ...match, a: rename(match.a), b: rename(match.b) })),
    }));
    squad.name = ign;
  }
  for (const player of own) player.ign = ign;
  return tournamentView(world, community, tournament, me);
});

on(`DELETE ${ONE}/squads/mine`, ({ world, me, path }) => {
  const { community, tournament, me: mine, view } = entering(world, me, path);
  const squad = tournament.squads.find(({ id }) => id === view.mySquad?.id);
  if (!squad) return view;
  if (squad.status !== 'registered' || !takesPlayers(view))
    refuse(409, 'tournament.closed', 'Registration is closed');
  withdraw(tournament, squad, mine.membershipId);
  return tournamentView(world, community, tournament, me);
});

/** Whoever deletes their account comes to no cup. */
export function withdrawFromCups(community: StoredCommunity, personId: string) {
  const membershipId = membershipOf(community, personId)?.id;
  for (const tournament of tournamentsOf(community).filter(takesPlayers))
    for (const squad of tournament.squads)
      if (membershipId && squad.status === 'registered') withdraw(tournament, squad, membershipId);
}
