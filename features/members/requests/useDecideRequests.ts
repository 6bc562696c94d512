/*
 * Sends a decision on a join request and takes its card out of the cached list without waiting for
 * the answer. The same query key names the list to the optimistic helper and is the one edited, so
 * the two must stay in step. Afterwards the lists that a decision can alter are invalidated.
 */
import type { JoinRequest } from '@/contract/members';
import { removeItem } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { accessRequestsQuery } from '@/core/queries/studio';
import { decideRequest, useTellRefused } from '@/features/moderation/acts/useDecideRequest';
import { showToast } from '@/kit/dialogs/showToast';

interface Decided {
  request: JoinRequest;
  approve: boolean;
}

/** Lets people into the groups that they asked for, or says no. Their cards leave at once. */
export function useDecideRequests(communityId: string) {
  const key = accessRequestsQuery(communityId).queryKey;
  const tellRefused = useTellRefused(communityId);
  return useOptimisticMutation<JoinRequest, Decided>({
    mutationFn: ({ request: { groupId, id }, approve }) =>
      decideRequest(communityId, groupId, { id, approve }),
    keys: [key],
    apply: (client, { request }) => removeItem(client, key, request.id),
    invalidate: [
      typedKey('communities', communityId, 'group-requests'),
      typedKey('communities', communityId, 'groups'),
      typedKey('communities', communityId, 'members'),
      typedKey('communities', communityId, 'insights'),
    ],
    // Judged by the status that the platform returned and not by what was pressed. An approval
    // passes without a message; a refusal is told with the full answer, which also says whether it
    // can be taken back.
    onSuccess: (decided) => decided.status === 'rejected' && tellRefused(decided),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
