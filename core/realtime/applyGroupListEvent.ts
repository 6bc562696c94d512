import type { QueryClient } from '@tanstack/react-query';
import type { ChannelPostsPage } from '@/contract/channelPosts';
import type { Group } from '@/contract/group';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { screenReads } from '@/core/api/screenReads';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { editAnswer, findItem, patchItem } from '@/core/cache/listEdits';
import { typedKey } from '@/core/cache/typedKey';
import { platformTime } from '@/core/clock/platformTime';
import { alertsKey } from '@/core/queries/alertPosts';
import { challengesKey } from '@/core/queries/challenges';
import { feedPostsQueryKey } from '@/core/queries/channelPosts';
import { shoppingListQuery } from '@/core/queries/nichePosts';
import { groupsKey, myCommunitiesKey, myGroupsKey, postThreadKey } from '@/core/queries/keys';
import { isAlertKind } from '../posts/alertViewOf';
import { applyGroupEvent } from './applyGroupEvent';
import { changeGroupUnread } from './changeGroupUnread';
import { previewOf } from './lastMessagePreview';
import { editsOf } from './postEdits';

interface Place {
  communityId: string;
  groupId: string;
}

/** Several lists on screen may hand on the same event; each post counts once. */
const counted = new WeakSet<RealtimeEvent>();

/** Phones' clocks run minutes off. */
const CLOCK_OFF_MS = 600_000;

/** Whether a post has left the chat: also one that was put away just now, by a clock that is ahead of this phone's. */
function isGone(event: RealtimeEvent) {
  if (event.type === 'message.deleted') return !event.parentId;
  const archiveAt = event.type === 'message.updated' && event.message.archiveAt;
  return Boolean(archiveAt && Date.parse(archiveAt) <= platformTime() + CLOCK_OFF_MS);
}

/** The post that is edited or taken out. Reactions, votes and comments are only counted where they are in sight. */
function changedPost(event: RealtimeEvent) {
  if (event.type === 'message.updated') return event.message.id;
  return event.type === 'message.deleted' && !event.parentId ? event.messageId : null;
}

/**
 * Feed holds its posts one level down, where edits of lists do not reach. It may be many pages long: to read them all
 * again takes a slow line a while, and one that fails leaves everything as it was.
 */
function changeInFeed(client: QueryClient, id: string, event: RealtimeEvent) {
  const edits = event.type === 'message.updated' && !isGone(event) ? editsOf(event.message) : null;
  const changed = (row: ChannelPostsPage['posts'][number]) => {
    if (row.post.id !== id) return row;
    return edits ? { ...row, post: { ...row.post, ...edits } } : [];
  };
  const edit = () =>
    editAnswer(client, feedPostsQueryKey, (feed) =>
      feed.pages.some(({ posts }) => posts.some(({ post }) => post.id === id))
        ? { ...feed, pages: feed.pages.map((page) => ({ ...page, posts: page.posts.flatMap(changed) })) }
        : feed,
    );
  edit();
  repeatAfterReads(client.getQueryCache(), feedPostsQueryKey, edit);
}

/**
 * What is edited or taken out is so everywhere: a chat that was left a moment ago opens as it was kept, and what is
 * gathered from posts (Feed, the card of the day, photos, looks, recipes) stays on screen.
 */
function changeElsewhere(client: QueryClient, place: Place, event: RealtimeEvent, mine?: string | null) {
  const id = changedPost(event);
  if (id || event.type === 'pin.changed') applyGroupEvent(client, place.groupId, event, mine);
  if (!id) return;
  // Its own page, if that is open, reads it again by itself.
  client
    .getQueryCache()
    .find({ queryKey: postThreadKey(place.groupId, id) })
    ?.invalidate();
  changeInFeed(client, id, event);
  const lists = (['photos', 'look-posts', 'hub-kind-posts'] as const).map((list) =>
    typedKey('communities', place.communityId, list),
  );
  for (const queryKey of [['niche-widget', place.communityId], ...lists])
    if (findItem(client, queryKey, id)) void client.invalidateQueries({ queryKey });
  if (event.type === 'message.updated' && event.message.kind === 'challenge')
    void client.invalidateQueries({ queryKey: challengesKey(place.communityId) });
  // Read at once, as shops have no network: a corrected recipe corrects what is bought for it.
  const shopping = shoppingListQuery(place.communityId);
  if (client.getQueryData(shopping.queryKey)?.some(({ messageId }) => messageId === id))
    void client.prefetchQuery({ ...shopping, staleTime: 0 });
}

/** A job or a deal that was taken down is offered to nobody any more. */
function changesAlerts(client: QueryClient, communityId: string, event: RealtimeEvent) {
  if (event.type === 'message.created' || event.type === 'message.updated')
    return isAlertKind(event.message.kind);
  return event.type === 'message.deleted' && findItem(client, alertsKey(communityId), event.messageId);
}

/** What was asked before an event would undo in these lists what it has changed. */
function againAfterReads(client: QueryClient, communityId: string, edit: () => void) {
  screenReads.outdate([`/v1/communities/${communityId}/groups`, '/v1/me/groups', '/v1/me/communities']);
  for (const read of [groupsKey(communityId), myGroupsKey])
    repeatAfterReads(client.getQueryCache(), read, edit);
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
  changeElsewhere(client, { communityId, groupId }, event, membershipId);
  if (changesAlerts(client, communityId, event))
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
    againAfterReads(client, communityId, () =>
      patchItem<Group>(client, key, groupId, (group) =>
        (group.lastMessageAt ?? '') < lastMessageAt
          ? { ...withPost(group), unreadCount: group.unreadCount + (fromMe ? 0 : 1) }
          : group,
      ),
    );
  } else if (isGone(event)) {
    // Which post is the newest one now, and whether this one was unread, only the platform knows.
    for (const queryKey of [groupsKey(communityId), myGroupsKey, myCommunitiesKey])
      void client.invalidateQueries({ queryKey });
  } else if (event.type === 'message.updated') {
    const { publishedAt } = event.message;
    const changeLine = () =>
      patchItem<Group>(client, groupsKey(communityId), groupId, (group) =>
        publishedAt && group.lastMessageAt === publishedAt
          ? { ...group, lastMessagePreview: previewOf(event.message) }
          : group,
      );
    changeLine();
    againAfterReads(client, communityId, changeLine);
  }
}
