/*
 * Removes a member from a group and edits the cached data to match. The edit touches two entries,
 * the member list on screen and the member count in the list of groups. `keys` names the same two
 * entries, so it has to change whenever `apply` does.
 */
import type { Group } from '@/contract/group';
import type { CommunityMember } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { editAnswer, patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { groupsKey } from '@/core/queries/keys';
import { membersKey, membersQuery } from '@/core/queries/members';
import { showToast } from '@/kit/dialogs/showToast';

/** `q` is the part of a name to which the list on screen is narrowed. */
export function useRemoveMember(communityId: string, groupId: string, q?: string) {
  const words = useStrings().groupMembers;
  // Made from the same arguments as the query in GroupMembers. With another `q` this would be the
  // key of another list, and the row would stay on screen.
  const { queryKey } = membersQuery(communityId, groupId, undefined, { q });
  return useOptimisticMutation({
    mutationFn: ({ membershipId }: CommunityMember) =>
      answerOf(
        api.DELETE('/v1/communities/{communityId}/groups/{groupId}/members/{membershipId}', {
          params: { path: { communityId, groupId, membershipId } },
        }),
      ),
    keys: [queryKey, groupsKey(communityId)],
    apply(client, { membershipId }) {
      // Pages keep their places and may end up shorter or empty. Each page is filtered, so a
      // member who was loaded in two of them leaves both.
      editAnswer(client, queryKey, (list) => ({
        ...list,
        pages: list.pages.map((page) => ({
          ...page,
          members: page.members.filter((member) => member.membershipId !== membershipId),
        })),
      }));
      // The count stops at zero: an outdated 0 stays 0 instead of becoming -1.
      patchItem<Group>(client, groupsKey(communityId), groupId, (group) => ({
        ...group,
        memberCount: Math.max(0, group.memberCount - 1),
      }));
    },
    // The later pages have moved up by one.
    invalidate: [membersKey(communityId)],
    onSuccess: (_, { displayName, alias }) => showToast(words.removed(displayName || alias)),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
