/*
 * Changes what members may do with posts across a community's groups, and shows it before the
 * server has answered. useProtect sends the change and hands the same change to applyProtection,
 * which edits the cached protection record and the cached groups. The affected queries are
 * invalidated as well, so that the server's values replace the guess.
 */
import type { QueryClient } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import type { ContentProtection, ProtectionSettings } from '@/contract/protection';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { editAnswer, patchWhere } from '@/core/cache/listEdits';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { groupsKey, myGroupsKey } from '@/core/queries/keys';
import { protectionKey } from '@/core/queries/protection';
import { showToast } from '@/kit/dialogs/showToast';

type Change = Partial<ProtectionSettings>;

/** Shows a change on its page and in the groups themselves. What it leaves out stays as each group has it. */
export function applyProtection(client: QueryClient, communityId: string, change: Change) {
  const { screenshotBlock, copyForward } = change;
  // Groups call the copy setting `copyForwardEnabled`, the record calls it `copyForward`, so it is
  // renamed here. The test is against undefined because false is a real choice: { copyForward:
  // false } gives { copyForwardEnabled: false }.
  const own = {
    ...(screenshotBlock !== undefined && { screenshotBlock }),
    ...(copyForward !== undefined && { copyForwardEnabled: copyForward }),
  };
  // With nothing to set, the edits below would still put new objects in the cache.
  if (Object.keys(own).length === 0) return;
  // The settings take the change under its own names, the groups under theirs.
  editAnswer(client, protectionKey(communityId), ({ settings, groups }) => ({
    settings: { ...settings, ...change },
    groups: groups.map((group) => ({ ...group, ...own })),
  }));
  // A group without `settings` is passed over, since there is nothing to lay the change on.
  patchWhere<Group>(
    client,
    groupsKey(communityId),
    (group) => !!group.settings,
    (group) => ({ ...group, settings: { ...group.settings, ...own } }),
  );
}

/** Sets what members may do in all groups at once. */
export function useProtect(communityId: string) {
  const explain = useErrorText();
  const keys = [protectionKey(communityId), groupsKey(communityId)];
  // Changes with the same scope id run one after another. The id holds the community, so another
  // community's change does not wait. `myGroupsKey` is invalidated but not edited by
  // applyProtection, so that list catches up only through a refetch.
  return useOptimisticMutation<ContentProtection, Change>({
    // Two quick presses arrive in their order.
    scope: { id: `protection ${communityId}` },
    keys,
    apply: (client, change) => applyProtection(client, communityId, change),
    mutationFn: (body) =>
      answerOf(
        api.PUT('/v1/communities/{communityId}/protection', { params: { path: { communityId } }, body }),
      ),
    invalidate: [...keys, myGroupsKey],
    onError: (error) => showToast(explain(error), { tone: 'failed' }),
  });
}
