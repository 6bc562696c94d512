import type { Group } from '@/contract/group';
import type { GroupJoinOutcome } from '@/contract/join';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { orFind } from '@/core/api/orFind';
import { patchItem } from '@/core/cache/listEdits';
import { queryClient } from '@/core/cache/queryClient';
import { feedPostsQueryKey } from '@/core/queries/channelPosts';
import { fetchGroups } from '@/core/queries/groups';
import { groupsKey, myGroupsKey } from '@/core/queries/keys';

/** Where I stand in a group, when the answer to my wish was lost. */
async function findOutcome(communityId: string, groupId: string): Promise<GroupJoinOutcome | undefined> {
  const membership = (await fetchGroups(communityId)).find(({ id }) => id === groupId)?.membership;
  return membership
    ? { groupId, outcome: membership === 'active' ? 'active' : 'pending_approval' }
    : undefined;
}

/** Joins a group or asks to, and brings the lists of groups up to date. Where it leads is the caller's business. */
export async function joinGroup(communityId: string, groupId: string, answer?: string) {
  const said = answer?.trim();
  const joined = await orFind(
    () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/groups/{groupId}/join', {
          params: { path: { communityId, groupId } },
          body: { acceptRules: true, ...(said && { answer: said }) },
        }),
      ),
    () => findOutcome(communityId, groupId),
  );
  const queryKey = groupsKey(communityId);
  if (joined.outcome !== 'payment_required')
    patchItem<Group>(queryClient, queryKey, groupId, {
      membership: joined.outcome === 'active' ? 'active' : 'pending',
    });
  void queryClient.invalidateQueries({ queryKey });
  if (joined.outcome === 'active')
    for (const mine of [myGroupsKey, feedPostsQueryKey])
      void queryClient.invalidateQueries({ queryKey: mine });
  return joined;
}
