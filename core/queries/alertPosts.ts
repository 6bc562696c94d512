import { infiniteQueryOptions, type QueryClient, queryOptions } from '@tanstack/react-query';

import type { AlertKind, AlertPost, AlertState, NewAlert } from '@/contract/alertPosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer, findItem, patchItem } from '@/core/cache/listEdits';
import { queryClient } from '@/core/cache/queryClient';
import { wasRefused } from '@/core/cache/retry';
import { typedKey } from '@/core/cache/typedKey';
import { makeOnce } from '@/core/writes/sendOnce';

/** Edits of cached lists find rows by their `id`. */
export interface AlertRow extends AlertPost {
  id: string;
}

const rowOf = (alert: AlertPost): AlertRow => ({ ...alert, id: alert.messageId });

export const alertsKey = (communityId: string) => typedKey('communities', communityId, 'alerts');

async function fetchAlerts(
  communityId: string,
  query: { state?: AlertState; kind?: AlertKind; applied?: true; limit: number; before?: string },
) {
  const params = { path: { communityId }, query };
  const page = await answerOf(api.GET('/v1/communities/{communityId}/alerts', { params }));
  return { ...page, alerts: page.alerts.map(rowOf) };
}

export const newestAlerts = async (communityId: string) =>
  (await fetchAlerts(communityId, { limit: 20 })).alerts;

export async function postAlert(communityId: string, groupId: string, alert: NewAlert) {
  const params = { path: { communityId, groupId } };
  const post = (clientKey: string) =>
    answerOf(
      api.POST('/v1/communities/{communityId}/groups/{groupId}/alerts', {
        params,
        body: { ...alert, clientKey },
      }),
    );
  return rowOf(await makeOnce(['alert', communityId], { ...alert, groupId }, post));
}

/** Deletes one's own alert. A colleague's that says the same stays. */
export async function takeBackAlert(communityId: string, { groupId, messageId }: AlertPost) {
  const given = { params: { path: { communityId, groupId, messageId } } };
  const { author } = await answerOf(
    api.GET('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}', given),
  );
  if (author.isMe)
    await answerOf(api.DELETE('/v1/communities/{communityId}/groups/{groupId}/messages/{messageId}', given));
}

/** The combined read serves the first page of the open ones only in exactly this form. */
export const alertsQuery = (communityId: string, state: AlertState) =>
  infiniteQueryOptions({
    queryKey: [...alertsKey(communityId), state],
    queryFn: ({ pageParam: before }) => fetchAlerts(communityId, { state, limit: 20, before }),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ nextBefore }) => nextBefore ?? undefined,
  });

/** The jobs that I marked as applied, open and closed. */
export const appliedJobsQuery = (communityId: string) =>
  infiniteQueryOptions({
    queryKey: [...alertsKey(communityId), 'applied'],
    queryFn: ({ pageParam: before }) => fetchAlerts(communityId, { applied: true, limit: 50, before }),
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

const alertKey = (communityId: string, messageId: string) =>
  typedKey<AlertRow>(alertsKey(communityId), 'one', messageId);

/** One alert. A list that was seen before shows it at once. */
export const alertQuery = (communityId: string, messageId: string) =>
  queryOptions({
    queryKey: alertKey(communityId, messageId),
    queryFn: async () => {
      const params = { path: { communityId, messageId } };
      return rowOf(await answerOf(api.GET('/v1/communities/{communityId}/alerts/{messageId}', { params })));
    },
    initialData: () =>
      wasRefused(queryClient, alertKey(communityId, messageId))
        ? undefined
        : findItem<AlertRow>(queryClient, alertsKey(communityId), messageId),
    initialDataUpdatedAt: 0,
  });

/** Changes an alert wherever it is cached. */
export function patchAlert(
  client: QueryClient,
  communityId: string,
  messageId: string,
  patch: (alert: AlertPost) => Partial<AlertPost>,
) {
  const edit = (row: AlertRow) => ({ ...row, ...patch(row) });
  patchItem<AlertRow>(client, alertsKey(communityId), messageId, edit);
  editAnswer(client, alertKey(communityId, messageId), edit);
}
