import type { QueryClient } from '@tanstack/react-query';
import type { GroupMessage } from '@/contract/groupMessage';
import type { RealtimeEvent } from '@/contract/realtimeEvent';
import { repeatAfterReads } from '@/core/cache/lateReads';
import { appendItem, findItem, patchItem, patchWhere, removeItem } from '@/core/cache/listEdits';
import {
  bumpReaction,
  changeQuotes,
  dropQuotes,
  editsOf,
  isFurtherBack,
  sendingTwin,
  setPinned,
} from './postEdits';
import { feedKey, topicCountsKey } from '@/core/queries/keys';

type Mine = string | null | undefined;

const isMine = (mine: Mine, membershipId: string | null) => !!mine && mine === membershipId;

/** A message as this person sees it: what comes live is not marked as their own. */
export const asMine = (message: GroupMessage, mine: Mine): GroupMessage => ({
  ...message,
  author: { ...message.author, isMe: isMine(mine, message.author.membershipId) },
});

function countComment(client: QueryClient, groupId: string, postId: string, by: 1 | -1) {
  patchItem<GroupMessage>(client, feedKey(groupId), postId, (post) => ({
    ...post,
    commentCount: Math.max(0, post.commentCount + by),
  }));
}

/** News may overtake each other by a moment, never by more. */
const A_WHILE_MS = 60_000;

function addPost(client: QueryClient, groupId: string, message: GroupMessage) {
  const key = feedKey(groupId);
  const newest = client.getQueryData(key)?.pages[0]?.messages[0];
  // One that was taken down and is back belongs between others: only a fresh read knows where.
  if (Date.parse(newest?.publishedAt ?? '') - Date.parse(message.publishedAt ?? '') > A_WHILE_MS)
    return void client.invalidateQueries({ queryKey: key });
  const isKnown = message.author.isMe && findItem(client, key, message.id);
  const twin = message.author.isMe && !isKnown ? sendingTwin(client, groupId, message) : undefined;
  if (!isFurtherBack(client, message)) {
    if (twin) patchItem(client, key, twin.id, () => ({ ...message, clientKey: twin.clientKey ?? twin.id }));
    else appendItem(client, key, message, { field: 'messages' });
  }
  if (message.pinnedAt) appendItem(client, key, message, { field: 'pinned' });
  // A post that waited for its time has gone out.
  if (message.publishedAt) removeItem(client, key, message.id, { field: 'scheduled' });
}

/** Changes that may be made twice: each sets what it changes. */
function applyToFeed(client: QueryClient, groupId: string, event: RealtimeEvent, mine: Mine) {
  const key = feedKey(groupId);
  switch (event.type) {
    case 'message.created':
      return addPost(client, groupId, asMine(event.message, mine));
    case 'message.updated':
      changeQuotes(client, key, event.message);
      return patchItem<GroupMessage>(client, key, event.message.id, editsOf(event.message));
    case 'message.deleted':
      dropQuotes(client, key, event.messageId);
      return removeItem(client, key, event.messageId);
    case 'pin.changed': {
      const row = findItem<GroupMessage>(client, key, event.messageId);
      if (row && !!row.pinnedAt !== event.pinned) setPinned(client, groupId, event.messageId, event.pinned);
      return undefined;
    }
    case 'poll.voted':
      return patchWhere<GroupMessage>(
        client,
        key,
        ({ poll }) => poll?.id === event.pollId,
        (row) => (row.poll ? { ...row, poll: { ...row.poll, counts: event.counts } } : row),
      );
    default:
      return undefined;
  }
}

/** A topic is a post of its own kind: its chat filters by it, and files posts under it. */
function changesTopics(client: QueryClient, groupId: string, event: RealtimeEvent) {
  if (event.type === 'message.created' || event.type === 'message.updated')
    return event.message.kind === 'topic';
  const topics = client.getQueryData(topicCountsKey(groupId));
  return event.type === 'message.deleted' && topics?.some(({ topicId }) => topicId === event.messageId);
}

/** Several open screens may hand on the same event; what is added up counts it once. */
const counted = new WeakSet<RealtimeEvent>();

function isCounted(event: RealtimeEvent) {
  const known = counted.has(event);
  counted.add(event);
  return known;
}

/** Brings a group's cached feed up to date with one event of its channel. */
export function applyGroupEvent(client: QueryClient, groupId: string, event: RealtimeEvent, mine: Mine) {
  if (event.type === 'reaction.changed') {
    // My own reactions and comments were counted when I made them.
    if (isMine(mine, event.membershipId) || isCounted(event)) return;
    patchItem<GroupMessage>(client, feedKey(groupId), event.messageId, (row) =>
      bumpReaction(row, event.emoji, event.added),
    );
  } else if (event.type === 'message.created' && event.message.parentId) {
    if (isMine(mine, event.message.author.membershipId) || isCounted(event)) return;
    countComment(client, groupId, event.message.parentId, 1);
  } else if (event.type === 'message.deleted' && event.parentId) {
    if (!isCounted(event)) countComment(client, groupId, event.parentId, -1);
  } else {
    if (changesTopics(client, groupId, event))
      void client.invalidateQueries({ queryKey: topicCountsKey(groupId) });
    const apply = () => applyToFeed(client, groupId, event, mine);
    apply();
    repeatAfterReads(client.getQueryCache(), feedKey(groupId), apply);
  }
}
