import { queryOptions } from '@tanstack/react-query';

import type { BatchDetail, BatchProblem } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';

/** The list; every other read of batches, and my fees, lie below it. */
export const batchesKey = (communityId: string) => typedKey('communities', communityId, 'batches');

export const batchKey = (communityId: string, batchId: string) =>
  typedKey<BatchDetail>(batchesKey(communityId), batchId);

export const problemsKey = (communityId: string, batchId: string) =>
  typedKey<{ problems: BatchProblem[] }>(batchKey(communityId, batchId), 'problems');

const childConsentsKey = typedKey('me', 'consents', 'children');

/** What I have agreed to for my children, wherever they have had a class. */
export const childConsentsQuery = () =>
  queryOptions({
    queryKey: childConsentsKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/consents/children'))).consents,
  });

export const batchesQuery = (communityId: string) =>
  queryOptions({
    queryKey: batchesKey(communityId),
    queryFn: async () =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/batches', { params: { path: { communityId } } }),
        )
      ).batches,
  });

export const batchQuery = (communityId: string, batchId: string) =>
  queryOptions({
    queryKey: batchKey(communityId, batchId),
    queryFn: () =>
      answerOf(
        api.GET('/v1/communities/{communityId}/batches/{batchId}', {
          params: { path: { communityId, batchId } },
        }),
      ),
  });
