/*
 * Keeps the tournaments of a community, made by demoTournaments on first use, and finds one by id
 * or refuses with 404.
 */
import { keptFor } from '../frame/keptFor';
import { refuse } from '../frame/Refusal';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoTournaments } from './demoTournaments';

export const tournamentsOf = keptFor(demoTournaments);

export const tournamentBy = (community: StoredCommunity, tournamentId: string) =>
  tournamentsOf(community).find(({ id }) => id === tournamentId) ??
  refuse(404, 'tournament.not_found', 'This is no longer there');
