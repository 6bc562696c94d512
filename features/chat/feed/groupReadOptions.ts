import type { QueryClient } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { patchItem } from '@/core/cache/listEdits';
import type { OptimisticOptions } from '@/core/cache/optimistic';
import { groupsKey } from '@/core/queries/keys';

export const clearUnread = (client: QueryClient, communityId: string, groupId: string) =>
  patchItem<Group>(client, groupsKey(communityId), groupId, (group) =>
    group.unreadCount ? { ...group, unreadCount: 0 } : group,
  );

/** Marks a group read: its count is gone at once. */
export const groupReadOptions = <T, V>(
  communityId: string,
  groupId: string,
  request: (variables: V) => Promise<T>,
): OptimisticOptions<T, V> => ({
  keys: [groupsKey(communityId)],
  apply: (client) => clearUnread(client, communityId, groupId),
  mutationFn: request,
});
