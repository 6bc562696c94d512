import type { QueryClient } from '@tanstack/react-query';
import type { Group } from '@/contract/group';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { screenReads } from '@/core/api/screenReads';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { patchItem } from '@/core/cache/listEdits';
import { alertsKey } from '@/core/queries/alertPosts';
import { groupsKey, myCommunitiesKey, myGroupsKey } from '@/core/queries/keys';
import { isAlertKind } from '../posts/alertViewOf';
import { changeGroupUnread } from './changeGroupUnread';
import { previewOf } from './lastMessagePreview';

/** Several lists on screen may hand on the same event; each post counts once. */
const counted = new WeakSet<RealtimeEvent>();

/** Whether a post has left the chat. */
function isGone(event: RealtimeEvent) {
  if (event.type === 'message.deleted') return !event.parentId;
  const archiveAt = event.type === 'message.updated' && event.message.archiveAt;
  return Boolean(archiveAt && Date.parse(archiveAt) <= Date.now());
}

/** Keeps the newest post and the unread count of a group in the lists that show it. */
export function applyGroupListEvent(
  client: QueryClient,
  communityId: string,
  groupId: string,
  event: RealtimeEvent,
  { membershipId }: { membershipId?: string | null; accountId?: string | null },
) {
  if (counted.has(event)) return;
  counted.add(event);
  if (
    (event.type === 'message.created' || event.type === 'message.updated') &&
    isAlertKind(event.message.kind)
  )
    void client.invalidateQueries({ queryKey: alertsKey(communityId) });
  if (event.type === 'message.created' && !event.message.parentId) {
    const { author, publishedAt, createdAt } = event.message;
    const fromMe = !!membershipId && author.membershipId === membershipId;
    const key = groupsKey(communityId);
    const lastMessageAt = publishedAt ?? createdAt;
    const withPost = (group: Group): Group => ({
      ...group,
      postCount: group.postCount + 1,
      lastMessageAt,
      lastMessagePreview: previewOf(event.message),
      lastMessageAuthor: author.displayName ?? author.alias,
      lastMessageFromMe: fromMe,
    });
    patchItem<Group>(client, key, groupId, withPost);
    if (!fromMe) changeGroupUnread(client, communityId, groupId, 1);
    // An answer from before the post would take it out of the list again.
    screenReads.outdate([`/v1/communities/${communityId}/groups`, '/v1/me/groups', '/v1/me/communities']);
    const addAgain = () =>
      patchItem<Group>(client, key, groupId, (group) =>
        (group.lastMessageAt ?? '') < lastMessageAt
          ? { ...withPost(group), unreadCount: group.unreadCount + (fromMe ? 0 : 1) }
          : group,
      );
    for (const read of [key, myGroupsKey]) repeatAfterReads(client.getQueryCache(), read, addAgain);
  } else if (isGone(event)) {
    // Which post is the newest one now, and whether this one was unread, only the platform knows.
    for (const queryKey of [groupsKey(communityId), myGroupsKey, myCommunitiesKey])
      void client.invalidateQueries({ queryKey });
  } else if (event.type === 'message.updated') {
    const { publishedAt } = event.message;
    patchItem<Group>(client, groupsKey(communityId), groupId, (group) =>
      publishedAt && group.lastMessageAt === publishedAt
        ? { ...group, lastMessagePreview: previewOf(event.message) }
        : group,
    );
  }
}
