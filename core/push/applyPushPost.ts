import type { QueryClient } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { isPaged, isRecord, type PagedList } from '@/core/cache/cachedLists';
import { findItem } from '@/core/cache/listEdits';
import { feedKey, postThreadKey } from '@/core/queries/keys';

import { messageFromPush, postForAccount } from './messageFromPush';
import type { PushPayload } from './PushPayload';

const messagesOf = (page: unknown): readonly unknown[] =>
  isRecord(page) && Array.isArray(page.messages) ? page.messages : [];

function addToFeed(client: QueryClient, post: GroupMessage) {
  const state = client.getQueryState<PagedList>(feedKey(post.groupId));
  const feed = state?.data;
  if (!isPaged(feed)) return false;
  const [first, ...older] = feed.pages;
  if (!isRecord(first) || !Array.isArray(first.messages)) return false;
  const isThere = feed.pages.some((page) =>
    messagesOf(page).some((row) => isRecord(row) && row.id === post.id),
  );
  if (isThere) return false;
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
