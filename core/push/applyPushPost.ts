import type { QueryClient } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { findItem } from '@/core/cache/listEdits';
import { feedKey, postThreadKey } from '@/core/queries/keys';

import { messageFromPush, postForAccount } from './messageFromPush';
import type { PushPayload } from './PushPayload';

function addToFeed(client: QueryClient, post: GroupMessage) {
  const state = client.getQueryState(feedKey(post.groupId));
  const feed = state?.data;
  const [first, ...older] = feed?.pages ?? [];
  if (!feed || !first?.messages) return false;
  if (feed.pages.some(({ messages }) => messages.some(({ id }) => id === post.id))) return false;
  const pages = [{ ...first, messages: [post, ...first.messages] }, ...older];
  // The rest of the feed is as old as before.
  client.setQueryData(feedKey(post.groupId), { ...feed, pages }, { updatedAt: state?.dataUpdatedAt });
  return true;
}

/** Lets the post's own page open with it, and read it again. */
function addThread(client: QueryClient, post: GroupMessage) {
  const queryKey = postThreadKey(post.groupId, post.id);
  if (client.getQueryData(queryKey) !== undefined) return false;
  client.setQueryData(queryKey, post);
  void client.invalidateQueries({ queryKey, exact: true, refetchType: 'none' });
  return true;
}

/** Puts a pushed post where the feed and its own page look for it. Tells whether anything changed. */
export function applyPushPost(client: QueryClient, post: GroupMessage) {
  const inFeed = addToFeed(client, post);
  return addThread(client, post) || inFeed;
}

export function patchFromPush(client: QueryClient, payload: PushPayload, accountId: string | null) {
  const post = postForAccount(payload, accountId);
  return post !== null && applyPushPost(client, post);
}

/** Only prepares the post's own page, for someone who opens it from the notification. */
export function seedFromPush(client: QueryClient, payload: PushPayload) {
  const post = messageFromPush(payload);
  if (!post) return 'none';
  if (findItem(client, feedKey(post.groupId), post.id)) return 'cached';
  return addThread(client, post) ? 'seeded' : 'cached';
}
