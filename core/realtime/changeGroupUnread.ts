import type { QueryClient } from '@tanstack/react-query';

import type { Group } from '@/contract/group';

import { findItem, patchItem } from '../cache/listEdits';
import { groupsKey } from '../queries/keys';
import { bumpCommunityUnread } from './communityUnread';

/** The one writer of a group's unread count: the row and its community's sum move together. */
export function changeGroupUnread(
  client: QueryClient,
  communityId: string,
  groupId: string,
  change: number | 'read',
) {
  const before = findItem<Group>(client, groupsKey(communityId), groupId)?.unreadCount;
  if (before === undefined) return;
  const unreadCount = change === 'read' ? 0 : Math.max(0, before + change);
  if (unreadCount === before) return;
  patchItem<Group>(client, groupsKey(communityId), groupId, { unreadCount });
  bumpCommunityUnread(client, communityId, 'posts', unreadCount - before);
}
