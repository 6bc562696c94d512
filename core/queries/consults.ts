import { queryOptions } from '@tanstack/react-query';

import type { ConsultSettings } from '@/contract/consults';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const PAGE = 100;
const MOST_PAGES = 20;

export const consultKeys = {
  sessions: (communityId: string) => typedKey('communities', communityId, 'consult', 'sessions'),
  settings: (communityId: string) =>
    typedKey<ConsultSettings>('communities', communityId, 'consult', 'settings'),
};

export const reportOrdersKey = (communityId: string) => typedKey('communities', communityId, 'report-orders');

const sessionsPage = (communityId: string, limit: number, cursor?: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/consult/sessions', {
      params: { path: { communityId }, query: { limit, cursor } },
    }),
  );

const ordersPage = (communityId: string, limit: number, cursor?: string) =>
  answerOf(
    api.GET('/v1/communities/{communityId}/report-orders', {
      params: { path: { communityId }, query: { limit, cursor } },
    }),
  );

async function allPages<Page extends { nextCursor: string | null }>(
  read: (cursor?: string) => Promise<Page>,
) {
  const pages: Page[] = [];
  let cursor: string | undefined;
  do {
    const page = await read(cursor);
    pages.push(page);
    cursor = page.nextCursor || undefined;
  } while (cursor && pages.length < MOST_PAGES);
  return pages;
}

export const consultSettingsQuery = (communityId: string) =>
  queryOptions({
    queryKey: consultKeys.settings(communityId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/consult/settings', { params: { path: { communityId } } }),
      ),
  });

/** Who waits, the longest first, and then the chats that run. */
export const liveSessionsQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...consultKeys.sessions(communityId), 'live'],
    queryFn: async () =>
      (await sessionsPage(communityId, 20)).sessions.filter(
        ({ status }) => status === 'requested' || status === 'active',
      ),
  });

export const allSessionsQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...consultKeys.sessions(communityId), 'all'],
    queryFn: async () =>
      (await allPages((cursor) => sessionsPage(communityId, PAGE, cursor))).flatMap(
        ({ sessions }) => sessions,
      ),
  });

export const reportTypesQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'report-types'),
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/report-types', { params: { path: { communityId } } }),
        )
      ).types,
  });

export const allReportOrdersQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...reportOrdersKey(communityId), 'all'],
    queryFn: async () =>
      (await allPages((cursor) => ordersPage(communityId, PAGE, cursor))).flatMap(({ orders }) => orders),
  });

/** The reports that are still to be written. */
export const reportOrdersDueQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...reportOrdersKey(communityId), 'due'],
    queryFn: async () =>
      (await ordersPage(communityId, 30)).orders.filter(
        ({ status }) => status === 'awaiting_details' || status === 'in_progress',
      ),
  });

export const reportOrderQuery = (communityId: string, orderId: string) =>
  queryOptions({
    queryKey: [...reportOrdersKey(communityId), 'one', orderId],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/report-orders/{orderId}', {
          params: { path: { communityId, orderId } },
        }),
      ),
  });
