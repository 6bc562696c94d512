import type { Tournament } from '@/contract/tournaments';
import { refuse } from '../frame/Refusal';
import { checkText } from '../frame/checkField';
import { nextId } from '../frame/ids';
import { on } from '../frame/on';
import { hasCome } from '../learning/indiaDays';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { membershipOf, mySide } from '../world/access';
import { tournamentsOf } from './storedTournaments';
import { codeOf, tournamentView } from './tournamentView';
import { tournamentBy } from './storedTournaments';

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

export const ONE = '/v1/communities/{communityId}/tournaments/{tournamentId}';

/** Squads may still come in. */
export const isEnterable = ({
  status,
  startsAt,
  registrationClosesAt,
}: Pick<Tournament, 'status' | 'startsAt' | 'registrationClosesAt'>) =>
  status === 'open' && !hasCome(startsAt) && !hasCome(registrationClosesAt);

function entering(world: World, me: Person, path: { communityId: string; tournamentId: string }) {
  const community = mySide(world, me, path.communityId);
  const tournament = tournamentBy(community, path.tournamentId);
  const view = tournamentView(community, tournament, me);
  if (view.mySquad) refuse(409, 'tournament.entered', 'You are in a squad already');
  if (!isEnterable(view)) refuse(409, 'tournament.closed', 'Registration is closed');
  const { id: membershipId, alias } =
    membershipOf(community, me.id) ?? refuse(403, 'membership.required', 'Join the community first');
  return { community, tournament, me: { membershipId, alias }, spotsLeft: view.spotsLeft };
}

on(`POST ${ONE}/squads`, ({ world, me, path, body }) => {
  const { community, tournament, me: mine, spotsLeft } = entering(world, me, path);
  const name = checkText(body, 'name', { max: 40 });
  if (spotsLeft <= 0) refuse(409, 'tournament.full', 'All places are taken');
  if (tournament.squads.some((squad) => squad.name.toLowerCase() === name.toLowerCase()))
    refuse(409, 'tournament.name_taken', 'Another squad has this name');
  const captain = { ...mine, ign: checkText(body, 'captainIgn', { max: 40 }) };
  tournament.squads.push({ id: nextId(), name, status: 'registered', captain, players: [captain] });
  return tournamentView(community, tournament, me);
});

on(`POST ${ONE}/squads/join`, ({ world, me, path, body }) => {
  const { community, tournament, me: mine } = entering(world, me, path);
  const code = checkText(body, 'code', { max: 20 }).toUpperCase();
  const squad =
    tournament.squads.find((each) => each.status === 'registered' && codeOf(each) === code) ??
    refuse(404, 'tournament.no_squad', 'No squad has this code');
  if (squad.players.length >= tournament.squadSize)
    refuse(409, 'tournament.squad_full', 'This squad is full');
  squad.players.push({ ...mine, ign: checkText(body, 'ign', { max: 40 }) });
  return tournamentView(community, tournament, me);
});
