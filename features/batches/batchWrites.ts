import { useQueryClient } from '@tanstack/react-query';

import type { BatchProblem } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { batchesKey, batchKey, problemsKey } from '@/core/queries/batches';
import { useMutation } from '@/core/writes/useMutation';

const BATCH = '/v1/communities/{communityId}/batches/{batchId}';

export function useInvalidateBatches(communityId: string) {
  const client = useQueryClient();
  return () => client.invalidateQueries({ queryKey: batchesKey(communityId) });
}

/** Takes the id of a class, and gives the way in. Opening it may mark the member present. */
export function useOpenSession(communityId: string, batchId: string) {
  const invalidate = useInvalidateBatches(communityId);
  return useMutation({
    mutationFn: (sessionId: string) =>
      answerOf(
        api.POST(`${BATCH}/sessions/{sessionId}/open`, {
          params: { path: { communityId, batchId, sessionId } },
        }),
      ),
    onSuccess: () => void invalidate(),
  });
}

export function useOpenReplay(communityId: string, batchId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (sessionId: string) =>
      answerOf(
        api.POST(`${BATCH}/sessions/{sessionId}/replay`, {
          params: { path: { communityId, batchId, sessionId } },
        }),
      ),
    onSuccess: () => void client.invalidateQueries({ queryKey: batchKey(communityId, batchId) }),
  });
}

export const startFeePayment = (communityId: string, feeId: string) =>
  answerOf(
    api.POST('/v1/communities/{communityId}/batch-fees/{feeId}/pay', {
      params: { path: { communityId, feeId } },
    }),
  );

export function useSolveProblem(communityId: string, batchId: string) {
  const key = problemsKey(communityId, batchId);
  return useOptimisticMutation({
    mutationFn: ({ problemId, solved }: { problemId: string; solved: boolean }) =>
      answerOf(
        api.PUT(`${BATCH}/problems/{problemId}/solved`, {
          params: { path: { communityId, batchId, problemId } },
          body: { solved },
        }),
      ),
    // Quick ticks arrive in their order.
    scope: { id: `problems ${batchId}` },
    keys: [key],
    apply: (client, { problemId, solved }) => patchItem<BatchProblem>(client, key, problemId, { solved }),
    invalidate: [key],
  });
}
