import { queryOptions } from '@tanstack/react-query';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { zoneHere } from '@/core/format/inIndia';
import { notificationsKey } from './keys';

/** The newest notifications of the signed-in person, and how many are unread in all. */
export const notificationsQuery = () =>
  queryOptions({
    queryKey: notificationsKey,
    queryFn: () =>
      answerOf(api.GET('/v1/me/notifications', { params: { query: { limit: 100, tz: zoneHere() } } })),
  });
