import { on } from '../frame/on';
import { messageView } from './messageView';
import { groupMember } from '../world/access';
import { publishedPosts } from '../world/posts';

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
    .toSorted((a, b) => b.post.publishedAt!.localeCompare(a.post.publishedAt!));
  const start = query.beforeId ? posts.findIndex(({ post }) => post.id === query.beforeId) + 1 : 0;
  const page = posts.slice(start, start + (Number(query.limit) || 20));
  const more = start + page.length < posts.length;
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
