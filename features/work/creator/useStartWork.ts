import { useQueryClient } from '@tanstack/react-query';

import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { isUnclear } from '@/core/api/isUnclear';
import { refreshWork, workRequestQuery } from '@/core/queries/work';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

/** Starts the work on a request from a list, which knows its id alone. */
export function useStartWork(communityId: string) {
  const client = useQueryClient();
  return useMutation({
    async mutationFn(requestId: string) {
      const path = { communityId, requestId };
      const query = workRequestQuery(communityId, requestId);
      const call = api.POST('/v1/communities/{communityId}/work-requests/{requestId}/start', {
        params: { path },
      });
      await answerOf(call).catch(async (error: unknown) => {
        if (!isUnclear(error)) throw error;
        // No answer came, but the work may have been started.
        const found = await client.fetchQuery({ ...query, staleTime: 0 }).catch(() => null);
        if (!found?.startedAt) throw error;
      });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => refreshWork(client, communityId),
  });
}
