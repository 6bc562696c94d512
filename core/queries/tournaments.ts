/*
 * Reads a community's tournaments, then one tournament with its squads and its room. The keys nest
 * in that order, so invalidating a key by prefix also reaches what lies below it. Freshness is 15
 * seconds for a tournament and its squads, and 30 for the list and the room.
 */
import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/**
 * Both the key of the list and the prefix of everything else here; an invalidation meant for the
 * list alone has to ask for an exact match.
 */
export const tournamentsKey = (communityId: string) => typedKey('communities', communityId, 'tournaments');

export const tournamentsQuery = (communityId: string) =>
  queryOptions({
    queryKey: tournamentsKey(communityId),
    queryFn: async () => {
      const params = { path: { communityId } };
      return (await answerOf(api.GET('/v1/communities/{communityId}/tournaments', { params }))).tournaments;
    },
    staleTime: 30_000,
  });

export const tournamentQuery = (communityId: string, tournamentId: string) =>
  queryOptions({
    queryKey: [...tournamentsKey(communityId), tournamentId],
    queryFn: () => {
      const params = { path: { communityId, tournamentId } };
      return answerOf(api.GET('/v1/communities/{communityId}/tournaments/{tournamentId}', { params }));
    },
    staleTime: 15_000,
  });

/**
 * Lies below the tournament's own key, so invalidating that tournament refreshes its squads as
 * well.
 */
export const squadsQuery = (communityId: string, tournamentId: string) =>
  queryOptions({
    queryKey: [...tournamentsKey(communityId), tournamentId, 'squads'],
    queryFn: async () => {
      const params = { path: { communityId, tournamentId } };
      const call = api.GET('/v1/communities/{communityId}/tournaments/{tournamentId}/squads', { params });
      return (await answerOf(call)).squads;
    },
    staleTime: 15_000,
  });

/** The room's password is not saved on the device. */
export const tournamentRoomQuery = (communityId: string, tournamentId: string) =>
  queryOptions({
    queryKey: [...tournamentsKey(communityId), tournamentId, 'room'],
    queryFn: () => {
      const params = { path: { communityId, tournamentId } };
      return answerOf(api.GET('/v1/communities/{communityId}/tournaments/{tournamentId}/room', { params }));
    },
    staleTime: 30_000,
    meta: { persist: false },
  });
