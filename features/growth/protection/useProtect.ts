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

/** All groups show the values of the community, also those that had their own. */
export function withProtection(record: ContentProtection, change: Change): ContentProtection {
  const settings = { ...record.settings, ...change };
  const own = { screenshotBlock: settings.screenshotBlock, copyForwardEnabled: settings.copyForward };
  return { settings, groups: record.groups.map((group) => ({ ...group, ...own })) };
}

/** Shows a change on its page and in the groups themselves. */
export function applyProtection(client: QueryClient, communityId: string, change: Change) {
  const { screenshotBlock, copyForward } = change;
  if (screenshotBlock === undefined && copyForward === undefined) return;
  const key = protectionKey(communityId);
  editAnswer(client, key, (record) => withProtection(record, change));
  const now = client.getQueryData(key)?.settings ?? change;
  const settings = {
    ...(now.screenshotBlock !== undefined && { screenshotBlock: now.screenshotBlock }),
    ...(now.copyForward !== undefined && { copyForwardEnabled: now.copyForward }),
  };
  patchWhere<Group>(
    client,
    groupsKey(communityId),
    (group) => !!group.settings,
    (group) => ({ ...group, settings: { ...group.settings, ...settings } }),
  );
}

/** Sets what members may do in all groups at once. */
export function useProtect(communityId: string) {
  const explain = useErrorText();
  const keys = [protectionKey(communityId), groupsKey(communityId)];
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
