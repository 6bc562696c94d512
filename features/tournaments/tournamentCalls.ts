/*
 * Writes to the tournaments of a community: each function makes one request and hands it to
 * answerOf, whose result the caller gets. Nothing is cached here, so whoever calls has to bring
 * the new state to the screen, as useRunning does.
 */
import type { NewTournamentBody, TournamentChange } from '@/contract/tournaments';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

/**
 * The braces are placeholders that the client fills from the path parameters.
 */
const ONE = '/v1/communities/{communityId}/tournaments/{tournamentId}';

/**
 * The names must match the placeholders in ONE, since the object is passed whole as the path.
 */
export interface TournamentIds {
  communityId: string;
  tournamentId: string;
}

export const createTournament = (communityId: string, body: NewTournamentBody) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/tournaments', { params: { path: { communityId } }, body }),
  );

export const changeTournament = (path: TournamentIds, body: TournamentChange) =>
  answerOf(api.PATCH(ONE, { params: { path }, body }));

/**
 * Sends an empty list of players; only the captain's name in the game goes along.
 */
export const registerSquad = (path: TournamentIds, name: string, captainIgn: string) =>
  answerOf(api.POST(`${ONE}/squads`, { params: { path }, body: { name, captainIgn, players: [] } }));

export const joinSquad = (path: TournamentIds, code: string, ign: string) =>
  answerOf(api.POST(`${ONE}/squads/join`, { params: { path }, body: { code, ign } }));

export const correctIgn = (path: TournamentIds, ign: string) =>
  answerOf(api.PATCH(`${ONE}/squads/mine`, { params: { path }, body: { ign } }));

export const withdraw = (path: TournamentIds) =>
  answerOf(api.DELETE(`${ONE}/squads/mine`, { params: { path } }));

export const disqualifySquad = (path: TournamentIds, squadId: string, reason: string) =>
  answerOf(
    api.POST(`${ONE}/squads/{squadId}/disqualify`, {
      params: { path: { ...path, squadId } },
      body: { reason },
    }),
  );

/**
 * The same path as for disqualifying, with DELETE to take it back.
 */
export const readmitSquad = (path: TournamentIds, squadId: string) =>
  answerOf(api.DELETE(`${ONE}/squads/{squadId}/disqualify`, { params: { path: { ...path, squadId } } }));
