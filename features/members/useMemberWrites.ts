import { useQueryClient } from '@tanstack/react-query';

import type { BulkRemoval, CommunityMember, MemberAction } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { membersKey } from '@/core/queries/members';
import { useMutation } from '@/core/writes/useMutation';
import { changeMember } from '@/features/moderation/acts/changeMember';
import { showToast } from '@/kit/dialogs/showToast';

import { acted, editMember } from './memberRules';

interface Acted {
  membershipId: string;
  action: MemberAction['action'];
}

/** Mutes, removes or bans a member, or takes that back. Their row changes at once. */
export function useMemberAction(communityId: string) {
  const client = useQueryClient();
  const key = membersKey(communityId);
  return useOptimisticMutation<CommunityMember, Acted>({
    mutationFn: ({ membershipId, action }) => changeMember(communityId, membershipId, action),
    keys: [key],
    apply: (_, { membershipId, action }) =>
      editMember(client, communityId, membershipId, (member) => acted(member, action)),
    reconcile(_, member) {
      editMember(client, communityId, member.membershipId, () => member);
      // Those on screen are right; the lists of groups and of other filters are read when they open.
      void client.invalidateQueries({ queryKey: key, refetchType: 'none' });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}

const BATCH = 100;

/** Takes many out, a hundred at a time. A batch that fails ends it; those before it stay done. */
export async function removeMembers(communityId: string, ids: readonly string[], reason: string) {
  const all: BulkRemoval = { removed: [], skipped: [] };
  for (let at = 0; at < ids.length; at += BATCH) {
    const membershipIds = ids.slice(at, at + BATCH);
    const { removed, skipped } = await answerOf(
      api.POST('/v1/communities/{communityId}/members/remove', {
        params: { path: { communityId } },
        body: { membershipIds, ...(reason && { reason }) },
      }),
    );
    all.removed.push(...removed);
    all.skipped.push(...skipped);
  }
  return all;
}

export function useRemoveMembers(communityId: string, onRemoved: (result: BulkRemoval) => void) {
  const client = useQueryClient();
  return useMutation({
    mutationFn: ({ ids, reason }: { ids: readonly string[]; reason: string }) =>
      removeMembers(communityId, ids, reason),
    onSuccess: onRemoved,
    onSettled: () => void client.invalidateQueries({ queryKey: membersKey(communityId) }),
  });
}
