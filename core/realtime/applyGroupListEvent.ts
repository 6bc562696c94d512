import type { QueryClient } from '@tanstack/react-query';
import type { Group } from '@/contract/group';
import type { GroupMessage } from '@/contract/groupMessage';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { editAnswer, patchItem } from '@/core/cache/listEdits';
import { groupsKey, myGroupsKey } from '@/core/queries/keys';
import { attachmentPreview } from './lastMessagePreview';

interface MyGroups {
  communities: { communityId: string; groups: Group[] }[];
}

/** Several lists on screen may hand on the same event; each post counts once. */
const counted = new WeakSet<RealtimeEvent>();

const previewOf = ({ body, poll, payload, attachments }: GroupMessage) =>
  body ||
  poll?.question ||
  (typeof payload?.title === 'string' && payload.title) ||
  attachmentPreview(attachments);

/** A group stands in its community's list and in the list of all my groups. */
function patchGroup(
  client: QueryClient,
  communityId: string,
  groupId: string,
  change: (group: Group) => Group,
) {
  patchItem(client, groupsKey(communityId), groupId, change);
  editAnswer<MyGroups>(client, myGroupsKey, (mine) => ({
    ...mine,
    communities: mine.communities.map((entry) =>
      entry.communityId === communityId
        ? { ...entry, groups: entry.groups.map((group) => (group.id === groupId ? change(group) : group)) }
        : entry,
    ),
  }));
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
  if (event.type === 'message.created' && !event.message.parentId) {
    const { author, publishedAt, createdAt } = event.message;
    const fromMe = !!membershipId && author.membershipId === membershipId;
    patchGroup(client, communityId, groupId, (group) => ({
      ...group,
      unreadCount: fromMe ? group.unreadCount : group.unreadCount + 1,
      postCount: group.postCount + 1,
      lastMessageAt: publishedAt ?? createdAt,
      lastMessagePreview: previewOf(event.message),
      lastMessageAuthor: author.displayName ?? author.alias,
      lastMessageFromMe: fromMe,
    }));
  } else if (event.type === 'message.updated') {
    const { publishedAt } = event.message;
    patchGroup(client, communityId, groupId, (group) =>
      publishedAt && group.lastMessageAt === publishedAt
        ? { ...group, lastMessagePreview: previewOf(event.message) }
        : group,
    );
  } else if (event.type === 'message.deleted' && !event.parentId) {
    // Which post is the newest one now, only the platform knows.
    void client.invalidateQueries({ queryKey: groupsKey(communityId) });
    void client.invalidateQueries({ queryKey: myGroupsKey });
  }
}
