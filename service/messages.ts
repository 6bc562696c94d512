/*
 * Reads a group's messages: the feed, one message, its comments, and a check of a text before it
 * is posted. The feed first narrows the messages to what the caller may see, then searches, then
 * cuts a page. Everything goes out through messageView for that caller, and nothing stored is
 * changed here.
 */
import type { GroupFeedPage } from '@/contract/groupMessage';
import { on } from './frame/on';
import { refuse } from './frame/Refusal';
import { messageView } from './messageView';
import { findPhrases } from './phrases';
import { isStaff, myGroup } from './world/access';
import { byTime, commentsOn, messageBy } from './world/posts';
import type { StoredMessage } from './world/StoredMessage';

on(
  'GET /v1/communities/{communityId}/groups/{groupId}/messages',
  ({ world, me, path, query }): GroupFeedPage => {
    const place = { world, ...myGroup(world, me, path) };
    const { community, group } = place;
    const staff = isStaff(community, me.id);
    const view = (message: StoredMessage) => messageView(place, message, me);
    // A missing limit or 0 gives 30, -5 gives 1 and 500 gives 100.
    const limit = Math.min(Math.max(Number(query.limit) || 30, 1), 100);

    // Pinned posts are taken from this list, not from the search below, so they stay the same on
    // every page and for any search.
    const posts = group.messages
      .filter(
        (message) =>
          !message.parentId &&
          message.publishedAt &&
          !message.hiddenFor.includes(me.id) &&
          (message.moderationStatus === 'approved' || staff || message.authorId === me.id),
      )
      .toSorted(byTime)
      .toReversed();
    const found = query.q
      ? posts.filter(({ body }) => body?.toLowerCase().includes(query.q!.toLowerCase()))
      : posts;
    // The page starts behind the cursor's post: found at index 29, it starts at 30. An unknown id
    // gives -1 + 1 = 0, which the next line refuses. The position is sought among the search
    // results, so the same search must come with each page.
    const start = query.before ? found.findIndex(({ id }) => id === query.before) + 1 : 0;
    if (query.before && !start) refuse(400, 'message.bad_cursor', 'This page is no longer there');
    const page = found.slice(start, start + limit);
    return {
      messages: page.map(view),
      pinned: posts
        .filter(({ pinnedAt }) => pinnedAt)
        .toSorted((a, b) => b.pinnedAt!.localeCompare(a.pinnedAt!))
        .map(view),
      scheduled: staff ? group.messages.filter(({ publishedAt }) => !publishedAt).map(view) : [],
      nextBefore: start + limit < found.length ? page.at(-1)!.id : null,
    };
  },
);

on('GET /v1/communities/{communityId}/groups/{groupId}/messages/{messageId}', ({ world, me, path }) => {
  const place = { world, ...myGroup(world, me, path) };
  return messageView(place, messageBy(place.group, path.messageId), me);
});

on(
  'GET /v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/comments',
  ({ world, me, path, query }) => {
    const place = { world, ...myGroup(world, me, path) };
    messageBy(place.group, path.messageId);
    return {
      comments: commentsOn(place.group, path.messageId)
        .toSorted(byTime)
        .toReversed()
        .slice(0, Number(query.limit) || 100)
        .map((comment) => messageView(place, comment, me)),
    };
  },
);

on('POST /v1/communities/{communityId}/groups/{groupId}/messages/check', ({ world, me, path, body }) => {
  const matches = findPhrases(myGroup(world, me, path).community, body?.body);
  // Only the positions go back, not whatever else a match holds.
  return { warn: matches.length > 0, matches: matches.map(({ start, end }) => ({ start, end })) };
});
