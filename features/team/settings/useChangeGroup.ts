import type { Group, GroupChange } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { groupsKey, myGroupsKey } from '@/core/queries/keys';
import { showToast } from '@/kit/dialogs/showToast';

import { withPayload } from './groupValues';

/** The form's values show at once; making a group free and bringing it back wait for the answer. */
export function useChangeGroup({ communityId, id: groupId }: Group, doneText: string) {
  const key = groupsKey(communityId);
  return useOptimisticMutation({
    mutationFn: (body: GroupChange) =>
      answerOf(
        api.PATCH('/v1/communities/{communityId}/groups/{groupId}', {
          params: { path: { communityId, groupId } },
          body,
        }),
      ),
    keys: [key],
    apply(client, change) {
      if (!change.makeFree && !change.unarchive)
        patchItem<Group>(client, key, groupId, (group) => withPayload(group, change));
    },
    reconcile: (client, saved) => patchItem<Group>(client, key, groupId, saved),
    invalidate: [myGroupsKey],
    onSuccess: () => showToast(doneText),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
