import type { Group } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { patchItem } from '@/core/cache/listEdits';
import { queryClient } from '@/core/cache/queryClient';
import { groupsKey, myGroupsKey } from '@/core/queries/keys';

/** Joins a group or asks to, and brings the lists of groups up to date. Where it leads is the caller's business. */
export async function joinGroup(communityId: string, groupId: string, answer?: string) {
  const said = answer?.trim();
  const joined = await answerOf(
    api.POST('/v1/communities/{communityId}/groups/{groupId}/join', {
      params: { path: { communityId, groupId } },
      body: { acceptRules: true, ...(said && { answer: said }) },
    }),
  );
  const queryKey = groupsKey(communityId);
  if (joined.outcome !== 'payment_required')
    patchItem<Group>(queryClient, queryKey, groupId, {
      membership: joined.outcome === 'active' ? 'active' : 'pending',
    });
  void queryClient.invalidateQueries({ queryKey });
  if (joined.outcome === 'active') void queryClient.invalidateQueries({ queryKey: myGroupsKey });
  return joined;
}
