import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { ApiError } from '@/core/api/ApiError';
import { typedKey } from '@/core/cache/typedKey';

const at = (communityId: string) => ({ params: { path: { communityId } } });

/** For those who manage the settings. */
export const connectedAppsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'integrations', 'apps'),
    queryFn: async () =>
      (await answerOf(api.GET('/v1/communities/{communityId}/integrations', at(communityId)))).apps,
  });

/** Which apps may have buyers' data; none for those who may not decide about it. */
export const buyerDataSharesQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'integrations', 'buyer-data'),
    async queryFn() {
      try {
        const path = '/v1/communities/{communityId}/integrations/buyer-data';
        return (await answerOf(api.GET(path, at(communityId)))).apps;
      } catch (error) {
        if (error instanceof ApiError && error.status === 403) return [];
        throw error;
      }
    },
  });

/** Moves of members from somewhere else. */
export const importsQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'imports'),
    queryFn: async () =>
      (await answerOf(api.GET('/v1/communities/{communityId}/imports', at(communityId)))).imports,
  });

/** What the team has done, newest first: everybody, or one of them. */
export const auditLogQuery = (communityId: string, actorId: string | null) =>
  infiniteQueryOptions({
    queryKey: typedKey('communities', communityId, 'audit', actorId ?? 'all'),
    queryFn({ pageParam: before }) {
      const query = { limit: 50, actorId: actorId ?? undefined, before };
      return answerOf(
        api.GET('/v1/communities/{communityId}/audit', { params: { path: { communityId }, query } }),
      );
    },
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ nextBefore }) => nextBefore ?? undefined,
  });

/** The team's invite links. */
export const linksQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'links'),
    queryFn: () => answerOf(api.GET('/v1/communities/{communityId}/links', at(communityId))),
  });
