/*
 * Reads a community's tests, series, attempts, ranks and questions. All keys grow from one root,
 * so a single invalidation of `testsKey` reaches every entry here. The part after the root names
 * the kind of read, which keeps ids of different kinds from meeting in one key. Lists are taken
 * out of their answers before they are cached; details, results and ranks are kept whole.
 */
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

/**
 * Lies below the root of the tests although its address is `test-series`, so it is refreshed along
 * with them.
 */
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

/**
 * Kept as constants with their literal types, from which the typed client derives the path
 * parameters.
 */
const ATTEMPT = '/v1/communities/{communityId}/attempts/{attemptId}';
const RANKS = '/v1/communities/{communityId}/tests/{testId}/ranks';

/**
 * Keyed by the attempt and not by its test, so invalidating one test's detail does not reach it.
 */
export const attemptResultQuery = (communityId: string, attemptId: string) =>
  queryOptions({
    queryKey: [...testsKey(communityId), 'attempt', attemptId],
    queryFn: () => answerOf(api.GET(ATTEMPT, { params: { path: { communityId, attemptId } } })),
  });

export const ranksQuery = (communityId: string, testId: string) =>
  queryOptions({
    queryKey: [...testsKey(communityId), 'ranks', testId],
    queryFn: () => answerOf(api.GET(RANKS, { params: { path: { communityId, testId } } })),
  });

/** The ranks over all tests of a series. */
export const seriesRanksQuery = (communityId: string, productId: string) =>
  queryOptions({
    queryKey: [...testsKey(communityId), 'series', productId, 'ranks'],
    // This key begins with that of `seriesQuery`; invalidating the list of series by prefix
    // therefore reaches these ranks too.
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/test-series/{productId}/ranks', {
          params: { path: { communityId, productId } },
        }),
      ),
  });

/** What can be seen of a test before it is bought. */
export const samplesQuery = (communityId: string, testId: string) =>
  queryOptions({
    queryKey: [...testsKey(communityId), 'samples', testId],
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/tests/{testId}/samples', {
            params: { path: { communityId, testId } },
          }),
        )
      ).questions,
  });

/** With their answers, for the team. */
export const questionsQuery = (communityId: string, testId: string) =>
  queryOptions({
    queryKey: [...testsKey(communityId), 'questions', testId],
    // Both this read and the samples cache a field named `questions`. The separate keys matter: a
    // shared one would let the team's list with answers stand in for the samples.
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/tests/{testId}/questions', {
            params: { path: { communityId, testId } },
          }),
        )
      ).questions,
  });
