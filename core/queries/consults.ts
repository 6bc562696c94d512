import { queryOptions } from '@tanstack/react-query';

import type { ConsultSession, ConsultSettings, ReportOrder } from '@/contract/consults';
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

async function sessionsPage(communityId: string, limit: number, cursor?: string) {
  const params = { path: { communityId }, query: { limit, cursor } };
  const { sessions, nextCursor } = await answerOf(
    api.GET('/v1/communities/{communityId}/consult/sessions', { params }),
  );
  return { rows: sessions, nextCursor };
}

async function ordersPage(communityId: string, limit: number, cursor?: string) {
  const params = { path: { communityId }, query: { limit, cursor } };
  const { orders, nextCursor } = await answerOf(
    api.GET('/v1/communities/{communityId}/report-orders', { params }),
  );
  return { rows: orders, nextCursor };
}

/** Page after page; with a test, only until one holds a row that fails it. A row that moves meanwhile comes once. */
async function allRows<Row extends { id: string }>(
  read: (cursor?: string) => Promise<{ rows: Row[]; nextCursor: string | null }>,
  isWanted: (row: Row) => boolean = () => true,
) {
  const all = new Map<string, Row>();
  let cursor: string | undefined;
  for (let pages = 0; pages < MOST_PAGES; pages += 1) {
    const { rows, nextCursor } = await read(cursor);
    for (const row of rows) all.set(row.id, row);
    if (!nextCursor || !rows.every(isWanted)) break;
    cursor = nextCursor;
  }
  return [...all.values()].filter(isWanted);
}

export const consultSettingsQuery = (communityId: string) =>
  queryOptions({
    queryKey: consultKeys.settings(communityId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/consult/settings', { params: { path: { communityId } } }),
      ),
  });

const isLive = ({ status }: ConsultSession) => status === 'requested' || status === 'active';

/** Who waits, the longest first, and then the chats that run: also behind many who wait. */
export const liveSessionsQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...consultKeys.sessions(communityId), 'live'],
    queryFn: () => allRows((cursor) => sessionsPage(communityId, cursor ? PAGE : 20, cursor), isLive),
  });

export const allSessionsQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...consultKeys.sessions(communityId), 'all'],
    queryFn: () => allRows((cursor) => sessionsPage(communityId, PAGE, cursor)),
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
    queryFn: () => allRows((cursor) => ordersPage(communityId, PAGE, cursor)),
  });

const isDue = ({ status }: ReportOrder) => status === 'awaiting_details' || status === 'in_progress';

/** The reports that are still to be written. They come first, and may fill more than a page after an offer. */
export const reportOrdersDueQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...reportOrdersKey(communityId), 'due'],
    queryFn: () => allRows((cursor) => ordersPage(communityId, cursor ? PAGE : 30, cursor), isDue),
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
