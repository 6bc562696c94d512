import { type QueryClient, useQueryClient } from '@tanstack/react-query';

import type { JoinRequest } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { orFind } from '@/core/api/orFind';
import { editAnswer } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useStrings } from '@/core/locale/useStrings';
import { groupRequestsAllQuery, groupRequestsQuery } from '@/core/queries/members';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';

const CHANGED = ['group-requests', 'access-requests', 'groups', 'members', 'insights'] as const;

function readAgain(client: QueryClient, communityId: string) {
  for (const name of CHANGED)
    void client.invalidateQueries({ queryKey: typedKey('communities', communityId, name) });
}

type Decision = Pick<JoinRequest, 'id'> & { approve: boolean };

/** Decides once: after a lost answer the group's requests tell whether it arrived. */
export const decideRequest = (communityId: string, groupId: string, { id, approve }: Decision) =>
  orFind<JoinRequest>(
    () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/decide', {
          params: { path: { communityId, groupId, requestId: id } },
          body: { approve },
        }),
      ),
    async () => {
      const params = { path: { communityId, groupId } };
      const { requests } = await answerOf(
        api.GET('/v1/communities/{communityId}/groups/{groupId}/requests', { params }),
      );
      return requests.find((each) => each.id === id && each.status === (approve ? 'approved' : 'rejected'));
    },
  );

/** "No" stands beside "yes", and whoever gets it can't ask again for a week: takes back the wrong one. */
export function useTakeBackRefusal(communityId: string) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: ({ groupId, id: requestId }: JoinRequest) =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/decide', {
          params: { path: { communityId, groupId, requestId } },
        }),
      ),
    onError: (error) => showToast(error, { tone: 'failed' }),
    onSettled: () => readAgain(client, communityId),
  });
}

/** Names whom somebody has just refused, with the way back where there is one. */
export function useTellRefused(communityId: string) {
  const { details, groupSettings } = useStrings();
  const { mutate } = useTakeBackRefusal(communityId);
  return (request: JoinRequest) =>
    showToast(groupSettings.rejected(request.displayName || request.alias), {
      action: request.canTakeBack ? { label: details.undo, run: () => mutate(request) } : undefined,
    });
}

/** Lets somebody who asked into a group, or says no. */
export function useDecideRequest(communityId: string, groupId: string) {
  const client = useQueryClient();
  const tellRefused = useTellRefused(communityId);
  return useMutation({
    mutationFn: (decision: Decision) => decideRequest(communityId, groupId, decision),
    onSuccess(decided) {
      editAnswer(client, groupRequestsAllQuery(communityId, groupId).queryKey, (all) =>
        all.map((request) => (request.id === decided.id ? decided : request)),
      );
      editAnswer(client, groupRequestsQuery(communityId, groupId).queryKey, (waiting) =>
        waiting.filter(({ id }) => id !== decided.id),
      );
      if (decided.status === 'rejected') tellRefused(decided);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
    // Also after a refusal: someone else of the team may have decided first.
    onSettled: () => readAgain(client, communityId),
  });
}
