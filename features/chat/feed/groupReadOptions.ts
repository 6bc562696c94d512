import type { QueryClient } from '@tanstack/react-query';

import type { Group } from '@/contract/group';
import { findItem, patchItem } from '@/core/cache/listEdits';
import type { OptimisticOptions } from '@/core/cache/optimistic';
import { groupsKey } from '@/core/queries/keys';
import { bumpCommunityUnread } from '@/core/realtime/communityUnread';

export function clearUnread(client: QueryClient, communityId: string, groupId: string) {
  const unread = findItem<Group>(client, groupsKey(communityId), groupId)?.unreadCount;
  if (!unread) return;
  patchItem<Group>(client, groupsKey(communityId), groupId, { unreadCount: 0 });
  bumpCommunityUnread(client, communityId, 'posts', -unread);
}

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
