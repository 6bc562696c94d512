/*
 * Asks the platform for a call about a join request, and writes the moment of asking into the
 * cached lists that may hold the request instead of reading them again.
 */
import { useQueryClient } from '@tanstack/react-query';

import type { JoinRequest } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer } from '@/core/cache/listEdits';
import { momentNow } from '@/core/clock/platformTime';
import { groupRequestsAllQuery, groupRequestsQuery } from '@/core/queries/members';
import { accessRequestsQuery } from '@/core/queries/studio';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

/** Asks somebody who wants to join a group for a short call first. */
export function useAskForCall(communityId: string) {
  const client = useQueryClient();
  return useMutation({
    // Gives the whole request back, since onSuccess needs its id and group to find it in the
    // lists.
    async mutationFn(request: JoinRequest): Promise<JoinRequest> {
      const asked = await answerOf(
        api.POST('/v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/call', {
          params: { path: { communityId, groupId: request.groupId, requestId: request.id } },
        }),
      );
      // If the answer names no moment, the present one stands in, so that the request still shows
      // as asked.
      return { ...request, callRequestedAt: asked.callRequestedAt ?? momentNow() };
    },
    // Copies only `callRequestedAt`, so that the other fields keep what each list holds now, which
    // may be newer than the request passed in.
    onSuccess({ id, groupId, callRequestedAt }) {
      for (const { queryKey } of [
        groupRequestsAllQuery(communityId, groupId),
        groupRequestsQuery(communityId, groupId),
        accessRequestsQuery(communityId),
      ])
        editAnswer<JoinRequest[]>(client, queryKey, (all) =>
          all.map((each) => (each.id === id ? { ...each, callRequestedAt } : each)),
        );
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
