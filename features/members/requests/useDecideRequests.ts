import type { JoinRequest } from '@/contract/members';
import { removeItem } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { accessRequestsQuery } from '@/core/queries/studio';
import { decideRequest, useTellRefused } from '@/features/moderation/acts/useDecideRequest';
import { showToast } from '@/kit/dialogs/showToast';

interface Decided {
  requests: readonly JoinRequest[];
  approve: boolean;
}

/** One after the other. The first that fails ends it: it and those after it still wait. */
export async function decideRequests(communityId: string, { requests, approve }: Decided) {
  for (const { groupId, id } of requests) await decideRequest(communityId, groupId, { id, approve });
}

/** Lets people into the groups that they asked for, or says no. Their cards leave at once. */
export function useDecideRequests(communityId: string) {
  const key = accessRequestsQuery(communityId).queryKey;
  const tellRefused = useTellRefused(communityId);
  return useOptimisticMutation<void, Decided>({
    mutationFn: (decided) => decideRequests(communityId, decided),
    keys: [key],
    apply(client, { requests }) {
      for (const { id } of requests) removeItem(client, key, id);
    },
    invalidate: [
      typedKey('communities', communityId, 'group-requests'),
      typedKey('communities', communityId, 'groups'),
      typedKey('communities', communityId, 'members'),
      typedKey('communities', communityId, 'insights'),
    ],
    onSuccess(_, { requests: [refused], approve }) {
      if (refused && !approve) tellRefused(refused);
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
