/*
 * Merges the published posts of the unarchived broadcast groups the caller belongs to into one
 * feed, newest first, and hands it out in pages. Time and id of a page's last post are the cursor
 * for the next.
 */
import { on } from '../frame/on';
import { messageView } from './messageView';
import { groupMember } from '../world/access';
import { publishedPosts } from '../world/posts';
import type { StoredMessage } from '../world/StoredMessage';

/**
 * The id settles the order of posts from the same moment, so a page border between two of them
 * neither skips nor repeats one.
 */
const placeOf = ({ publishedAt, id }: StoredMessage) => `${publishedAt} ${id}`;

on('GET /v1/me/groups/channel-posts', ({ world, me, query }) => {
  const posts = world.communities
    .flatMap((community) =>
      community.groups
        .filter((group) => group.type === 'broadcast' && !group.archivedAt && groupMember(group, me.id))
        .flatMap((group) =>
          publishedPosts(group).map((post) => ({ place: { world, community, group }, post })),
        ),
    )
    .filter(({ post }) => !post.hiddenFor.includes(me.id))
    .toSorted((a, b) => (placeOf(a.post) < placeOf(b.post) ? 1 : -1));
  // The post up to which somebody has read may have been taken down meanwhile.
  const readTo = query.before && `${query.before} ${query.beforeId}`;
  const older = readTo ? posts.filter(({ post }) => placeOf(post) < readTo) : posts;
  // A limit that is missing, zero or no number becomes 20.
  const page = older.slice(0, Number(query.limit) || 20);
  const more = page.length < older.length;
  return {
    posts: page.map(({ place, post }) => ({
      communityId: place.community.id,
      groupId: place.group.id,
      post: messageView(place, post, me),
    })),
    nextBefore: more ? page.at(-1)!.post.publishedAt : null,
    nextBeforeId: more ? page.at(-1)!.post.id : null,
  };
});
