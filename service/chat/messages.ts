import type { GroupFeedPage } from '@/contract/groupMessage';
import { foldText } from '@/contract/agreed/foldText';
import { holdsWords } from '@/contract/agreed/holdsWords';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { messageView } from './messageView';
import { findPhrases } from './phrases';
import { isStaff, myGroup } from '../world/access';
import { byTime, commentsOn } from '../world/posts';
import { isSeenBy, seenMessage } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';
import { textsOn } from '../world/textsOn';

const cursorOf = ({ id, publishedAt }: StoredMessage) => `${id}@${publishedAt}`;

/** The message that a cursor names may be gone: then its time tells where to go on. Newest first. */
function startBelow(posts: StoredMessage[], cursor: string): number {
  const [id, time] = cursor.split('@');
  const at = posts.findIndex((post) => post.id === id);
  if (at >= 0) return at + 1;
  if (!time) return refuse(400, 'message.bad_cursor', 'This page is no longer there');
  const older = posts.findIndex(({ publishedAt }) => publishedAt! < time);
  return older < 0 ? posts.length : older;
}

/** Those that hold the whole text; if there are none, those that hold each of its words. */
function findPosts(posts: StoredMessage[], text: string) {
  const wanted = foldText(text);
  const isOneWord = !/\s/.test(wanted);
  const found = isOneWord ? [] : posts.filter((post) => foldText(textsOn(post)).includes(wanted));
  return found.length ? found : posts.filter((post) => holdsWords([textsOn(post)], wanted));
}

/** Leaves out comments whose post the reader doesn't see. */
function withPosts(seen: StoredMessage[], posts: StoredMessage[]) {
  const ids = new Set(posts.map(({ id }) => id));
  return seen.filter(({ parentId }) => !parentId || ids.has(parentId));
}

on(
  'GET /v1/communities/{communityId}/groups/{groupId}/messages',
  ({ world, me, path, query }): GroupFeedPage => {
    const place = { world, ...myGroup(world, me, path) };
    const { community, group } = place;
    const staff = isStaff(community, me.id);
    const view = (message: StoredMessage) => messageView(place, message, me);
    const limit = Math.min(Math.max(Number(query.limit) || 30, 1), 100);

    const seen = group.messages
      .filter((message) => message.publishedAt && isSeenBy(place, message, me))
      .toSorted(byTime)
      .toReversed();
    const kinds = query.kinds?.split(',');
    const posts = seen.filter(({ parentId, kind }) => !parentId && (!kinds || kinds.includes(kind)));
    // Most answers are comments.
    const found = query.q
      ? findPosts(withPosts(seen, posts), query.q)
      : posts.filter(({ id, topicId }) => !query.topicId || [id, topicId].includes(query.topicId));
    const start = query.before ? startBelow(found, query.before) : 0;
    const page = found.slice(start, start + limit);
    const messages = page.map(view);
    const nextBefore = start + limit < found.length ? cursorOf(page.at(-1)!) : null;
    if (query.before) return { messages, nextBefore };
    return {
      messages,
      pinned: posts
        .filter(({ pinnedAt }) => pinnedAt)
        .toSorted((a, b) => b.pinnedAt!.localeCompare(a.pinnedAt!))
        .map(view),
      scheduled: staff
        ? group.messages
            .filter(({ publishedAt }) => !publishedAt)
            .toSorted((a, b) => (a.scheduledAt ?? '').localeCompare(b.scheduledAt ?? ''))
            .map(view)
        : [],
      nextBefore,
    };
  },
);

on('GET /v1/communities/{communityId}/groups/{groupId}/messages/{messageId}', ({ world, me, path }) => {
  const place = { world, ...myGroup(world, me, path) };
  return messageView(place, seenMessage(place, path.messageId, me), me);
});

on(
  'GET /v1/communities/{communityId}/groups/{groupId}/messages/{messageId}/comments',
  ({ world, me, path, query }) => {
    const place = { world, ...myGroup(world, me, path) };
    seenMessage(place, path.messageId, me);
    return {
      comments: commentsOn(place.group, path.messageId)
        .filter((comment) => isSeenBy(place, comment, me))
        .toSorted(byTime)
        .toReversed()
        .slice(0, Number(query.limit) || 100)
        .map((comment) => messageView(place, comment, me)),
    };
  },
);

on('POST /v1/communities/{communityId}/groups/{groupId}/messages/check', ({ world, me, path, body }) => {
  const matches = findPhrases(myGroup(world, me, path).community, path.groupId, String(body?.body ?? ''));
  return { warn: matches.length > 0, matches: matches.map(({ start, end }) => ({ start, end })) };
});
