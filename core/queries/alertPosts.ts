import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';

import type { AlertKind, AlertState } from '@/contract/alertPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

export const alertsKey = (communityId: string) => typedKey('communities', communityId, 'alerts');

const fetchAlerts = (
  communityId: string,
  query: { state?: AlertState; kind?: AlertKind; limit: number; before?: string },
) => answerOf(api.GET('/v1/communities/{communityId}/alerts', { params: { path: { communityId }, query } }));

/** The combined read serves the first page of the open ones only in exactly this form. */
export const alertsQuery = (communityId: string, state: AlertState) =>
  infiniteQueryOptions({
    queryKey: [...alertsKey(communityId), state],
    queryFn: ({ pageParam: before }) => fetchAlerts(communityId, { state, limit: 20, before }),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ nextBefore }) => nextBefore ?? undefined,
  });

/** The newest alert of a kind, open or closed; null when there is none. */
export const latestAlertQuery = (communityId: string, kind: AlertKind, enabled = true) =>
  queryOptions({
    queryKey: [...alertsKey(communityId), 'latest', kind],
    queryFn: async () => (await fetchAlerts(communityId, { kind, limit: 1 })).alerts[0] ?? null,
    enabled,
  });
