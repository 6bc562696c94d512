import { queryOptions } from '@tanstack/react-query';

import { api, toApiError } from '@/core/api/api';

import { myCommunitiesKey } from './keys';

/** The communities that the signed-in person runs, has joined or works for. */
export const myCommunitiesQuery = () =>
  queryOptions({
    queryKey: myCommunitiesKey,
    queryFn: async () => {
      const { data, error, response } = await api.GET('/v1/me/communities', {});
      if (!data) throw toApiError(response.status, error);
      return data;
    },
  });
