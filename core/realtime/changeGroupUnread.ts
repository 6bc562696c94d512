import type { QueryClient } from '@tanstack/react-query';

import type { Group } from '@/contract/group';

import { repeatAfterReads } from '../cache/lateReads';
import { findItem, patchItem } from '../cache/listEdits';
import { groupsKey, myGroupsKey } from '../queries/keys';
import { bumpCommunityUnread } from './communityUnread';

/** The one writer of a group's unread count: the row and its community's sum move together. */
export function changeGroupUnread(
  client: QueryClient,
  communityId: string,
  groupId: string,
  change: number | 'read',
) {
  const key = groupsKey(communityId);
  const row = findItem<Group>(client, key, groupId);
  if (!row) return;
  const { unreadCount: before, lastMessageAt } = row;
  if (change === 'read') {
    // An answer that is on its way may count what has just been read. A later post it counts rightly.
    const readAgain = (group: Group) =>
      (group.lastMessageAt ?? '') > (lastMessageAt ?? '') ? group : { ...group, unreadCount: 0 };
    repeatAfterReads(client.getQueryCache(), myGroupsKey, () => patchItem(client, key, groupId, readAgain));
  }
  const unreadCount = change === 'read' ? 0 : Math.max(0, before + change);
  if (unreadCount === before) return;
  patchItem<Group>(client, key, groupId, { unreadCount });
  bumpCommunityUnread(client, communityId, 'posts', unreadCount - before);
}
