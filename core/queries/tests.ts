import { queryOptions } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** Every read of tests and series lies below it. */
export const testsKey = (communityId: string) => typedKey('communities', communityId, 'tests');

export const testsQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...testsKey(communityId), 'list'],
    queryFn: async () =>
      (await answerOf(api.GET('/v1/communities/{communityId}/tests', { params: { path: { communityId } } })))
        .tests,
  });

export const testDetailQuery = (communityId: string, testId: string) =>
  queryOptions({
    queryKey: [...testsKey(communityId), 'one', testId],
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/tests/{testId}', {
          params: { path: { communityId, testId } },
        }),
      ),
  });

export const seriesQuery = (communityId: string) =>
  queryOptions({
    queryKey: [...testsKey(communityId), 'series'],
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/test-series', { params: { path: { communityId } } }),
        )
      ).series,
  });
