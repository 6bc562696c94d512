import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { zoneHere } from '@/core/format/inIndia';
import { typedKey } from '@/core/cache/typedKey';
import type { NotificationList } from '@/contract/notification';
import { notificationsKey } from './keys';

/** So many are read first. */
export const ALERTS_AT_FIRST = 100;

const fetchAlerts = (limit: number) =>
  answerOf(api.GET('/v1/me/notifications', { params: { query: { limit, tz: zoneHere() } } }));

/** The newest notifications of the signed-in person, and how many are unread in all. */
export const notificationsQuery = () =>
  queryOptions({ queryKey: notificationsKey, queryFn: () => fetchAlerts(ALERTS_AT_FIRST) });

/** The same list further back. Only the newest are kept up to date. */
export const olderNotificationsQuery = (limit: number) =>
  queryOptions({
    queryKey: typedKey<NotificationList>(notificationsKey, 'older', limit),
    queryFn: () => fetchAlerts(limit),
    meta: { persist: false },
  });
