import { queryOptions } from '@tanstack/react-query';

import type { HoroscopePeriod, Sign } from '@/contract/nichePosts';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** Without a sign the reader's own, without a date today's. */
export const horoscopeQuery = (
  communityId: string,
  sign?: Sign | null,
  date?: string | null,
  period: HoroscopePeriod = 'day',
) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'horoscope', sign || 'mine', date || 'today', period),
    queryFn: () => {
      const query = { ...(sign && { sign }), ...(date && { date }), ...(period !== 'day' && { period }) };
      return answerOf(
        api.GET('/v1/communities/{communityId}/horoscope', { params: { path: { communityId }, query } }),
      );
    },
    staleTime: 60_000,
  });

export const shoppingListQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'shopping-list'),
    queryFn: async () => {
      const params = { path: { communityId } };
      return (await answerOf(api.GET('/v1/communities/{communityId}/shopping-list', { params }))).items;
    },
    staleTime: 15_000,
  });
