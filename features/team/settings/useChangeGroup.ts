/*
 * Saves a change to one group. The mutation takes either a form edit, recognised by its `touched`
 * key, or a ready-made change that is sent as it is. An edit is patched into the cached group list
 * at once, then rebuilt against freshly fetched groups before the PATCH; a ready-made change
 * reaches the cache only through `reconcile`, with the saved group from the answer.
 */
import { useState } from 'react';

import type { Group, GroupChange } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { patchItem } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { useStrings } from '@/core/locale/useStrings';
import { fetchGroups } from '@/core/queries/groups';
import { groupsKey, myGroupsKey } from '@/core/queries/keys';
import { waitingKeys } from '@/core/queries/members';
import { createOthersFirst } from '@/core/writes/othersFirst';
import { reportSaveFailure } from '@/features/studio/saveNotes';
import { showToast } from '@/kit/dialogs/showToast';

import {
  changesOf,
  editedPayload,
  type GroupEdit,
  type GroupValues,
  valuesOf,
  withPayload,
} from './groupValues';

const textsOf = ({ name, description, joinQuestion, perks }: GroupValues) => ({
  name,
  description,
  joinQuestion,
  perks,
});

/** The form's values show at once; making a group free and bringing it back wait for the answer. */
export function useChangeGroup(group: Group, doneText: string) {
  const { communityId, id: groupId } = group;
  const key = groupsKey(communityId);
  const { forms } = useStrings();
  // The lazy initialiser makes one instance per mounted hook, so repeated saves share it.
  const [othersFirst] = useState(() => createOthersFirst());

  /** A colleague may have saved since the group was read. */
  async function bodyOf(change: GroupChange | GroupEdit) {
    if (!('touched' in change)) return change;
    // The group given to the hook stands in when the fetched list no longer holds this id.
    const now = (await fetchGroups(communityId)).find(({ id }) => id === groupId) ?? group;
    const { opened, touched } = change;
    // `typed` is `opened` with the touched fields laid over it, so a text that nobody touched is
    // equal in both and only real typing differs.
    othersFirst(textsOf(valuesOf(now)), {
      opened: textsOf(opened),
      typed: textsOf({ ...opened, ...touched }),
    });
    return changesOf(now, change);
  }
  return useOptimisticMutation({
    mutationFn: async (change: GroupChange | GroupEdit) =>
      answerOf(
        api.PATCH('/v1/communities/{communityId}/groups/{groupId}', {
          params: { path: { communityId, groupId } },
          body: await bodyOf(change),
        }),
      ),
    keys: [key],
    apply(client, change) {
      if ('touched' in change)
        patchItem<Group>(client, key, groupId, (now) => withPayload(now, editedPayload(now, change)));
    },
    reconcile: (client, saved) => patchItem<Group>(client, key, groupId, saved),
    invalidate: [myGroupsKey, ...waitingKeys(communityId)],
    onSuccess: () => showToast(doneText),
    onError: (error) => reportSaveFailure(error, forms),
  });
}
