import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';

import { unreadKey } from './keys';

/** How many notifications the person has not seen. */
export const notificationCountQuery = () =>
  queryOptions({
    queryKey: unreadKey,
    queryFn: async () =>
      (await answerOf(api.GET('/v1/me/notifications', { params: { query: { limit: 1 } } }))).unreadCount,
  });
