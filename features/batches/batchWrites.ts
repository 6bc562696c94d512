import { useQueryClient } from '@tanstack/react-query';

import type { BatchProblem } from '@/contract/batches';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { patchItem } from '@/core/cache/listEdits';
import { batchesKey, batchKey, problemsKey } from '@/core/queries/batches';
import { OWN_WORDS } from '@/core/session/ownWords';
import { useLastingTicks } from '@/core/writes/useLastingTicks';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

import { useBatchProblems } from './batchReads';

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
    // A class that is refused has ended or moved.
    onSettled: () => void invalidate(),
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

/** Takes a problem out for everybody. */
export function useRemoveProblem(communityId: string, batchId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (problemId: string) =>
      answerOf(
        api.DELETE(`${BATCH}/problems/{problemId}`, {
          params: { path: { communityId, batchId, problemId } },
        }),
      ),
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => client.invalidateQueries({ queryKey: problemsKey(communityId, batchId) }),
  });
}

/** Ticks a problem as solved, or takes the tick away. */
export function useSolveProblem(communityId: string, batchId: string) {
  const client = useQueryClient();
  const queryKey = problemsKey(communityId, batchId);
  return useLastingTicks({
    start: `${OWN_WORDS.problemTicks}${batchId}.`,
    queryKey,
    ids: useBatchProblems(communityId, batchId).data?.problems.map(({ id }) => id),
    send: ({ id: problemId, checked: solved }) =>
      answerOf(
        api.PUT(`${BATCH}/problems/{problemId}/solved`, {
          params: { path: { communityId, batchId, problemId } },
          body: { solved },
        }),
      ),
    show: ({ id, checked: solved }) => patchItem<BatchProblem>(client, queryKey, id, { solved }),
    onError: (error) => showToast(error, { tone: 'failed' }),
    readAgain: () => client.invalidateQueries({ queryKey }),
  });
}
