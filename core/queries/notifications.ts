import { queryOptions } from '@tanstack/react-query';
import { api, toApiError } from '@/core/api/api';
import { notificationsKey } from './keys';

/** The newest notifications of the signed-in person, and how many are unread in all. */
export const notificationsQuery = () =>
  queryOptions({
    queryKey: notificationsKey,
    queryFn: async () => {
      const { data, error, response } = await api.GET('/v1/me/notifications', {
        params: { query: { limit: 50 } },
      });
      if (!data) throw toApiError(response.status, error);
      return data;
    },
  });
