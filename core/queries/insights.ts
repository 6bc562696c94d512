import { keepPreviousData, queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

const over = (communityId: string, days: number) => ({
  params: { path: { communityId }, query: { days } },
});

export const insightsMembersQuery = (communityId: string, days: number) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'insights', 'members', days),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/insights/members', over(communityId, days))),
    placeholderData: keepPreviousData,
  });

export const insightsFunnelQuery = (communityId: string, days: number) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'insights', 'funnel', days),
    queryFn: () =>
      answerOf(api.GET('/v1/communities/{communityId}/insights/funnel', over(communityId, days))),
    placeholderData: keepPreviousData,
  });

export const insightsTopPostsQuery = (communityId: string, days: number) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'insights', 'top-posts', days),
    queryFn: async () =>
      (await answerOf(api.GET('/v1/communities/{communityId}/insights/top-posts', over(communityId, days))))
        .posts,
    placeholderData: keepPreviousData,
  });

/** What was earned in each of the last weeks. */
export const insightsWeeksQuery = (communityId: string) =>
  queryOptions({
    queryKey: typedKey('communities', communityId, 'insights', 'weeks'),
    async queryFn() {
      const path = '/v1/communities/{communityId}/insights/weeks';
      return (await answerOf(api.GET(path, { params: { path: { communityId } } }))).weeks;
    },
  });
