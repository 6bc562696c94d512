/*
 * Finds what a shared link points to and says what the viewer can do with it. An area registers a
 * finder for its slug with `shareItems`; `itemBy` runs that finder through the communities and
 * takes the first hit. The open routes give away little more than a title and the creator's name,
 * while the route for signed-in people adds the path in the app, the community and the next
 * action.
 */
import type { SharedItem } from '@/contract/join';
import { keptFor } from './frame/keptFor';
import { on, onOpen } from './frame/on';
import { refuse } from './frame/Refusal';
import { isStaff, mayRead, membershipOf, personBy } from './world/access';
import type { Person } from './world/Person';
import { publishedPosts } from './world/posts';
import { previewOf } from './world/previewOf';
import type { StoredCommunity } from './world/StoredCommunity';
import type { World } from './world/World';

type Found = Pick<SharedItem, 'id' | 'title' | 'subtitle' | 'cardKindLabel' | 'imageKey'> & {
  /** Below the community's own path. */
  path: string;
  /** What someone who is already in the community can do; "open" when left out. */
  action?: SharedItem['viewer']['action'];
};

type Find = (community: StoredCommunity, id: string, me: Person | null) => Found | undefined;

/**
 * Filled while modules load. Registering a slug again replaces its finder, and a slug without one
 * ends in the same 404 as an unknown id.
 */
const kinds = new Map<string, Find>();

/** Lets links of the form /{handle}/{slug}/{id} lead to things of an area. */
export const shareItems = (slug: string, find: Find) => void kinds.set(slug, find);

function itemBy(world: World, slug: string, id: string, me: Person | null, handle?: string) {
  for (const community of world.communities) {
    const creator = personBy(world, community.creatorId);
    // The handle in a link may be the community's or its creator's. Only the given one is put in
    // lower case, so stored handles must be in lower case to match. Without a handle every
    // community is searched.
    if (handle && ![community.handle, creator.handle].includes(handle.toLowerCase())) continue;
    const item = kinds.get(slug)?.(community, id, me);
    if (item) return { community, creator, item };
  }
  return refuse(404, 'item.not_found', 'This is no longer there');
}

shareItems('group', (community, id, me) => {
  // An archived group counts as gone, so its old links end in 404.
  const group = community.groups.find((each) => each.id === id && !each.archivedAt);
  return (
    group && {
      id,
      title: group.name,
      subtitle: group.description,
      cardKindLabel: group.type === 'broadcast' ? 'Channel' : 'Group',
      imageKey: community.coverKey,
      path: `/groups/${id}`,
      action: me && mayRead(community, group, me.id) ? 'open' : group.price ? 'buy' : 'ask',
    }
  );
});

shareItems('post', (community, id, me) => {
  for (const group of community.groups) {
    const post = publishedPosts(group).find((each) => each.id === id);
    if (!post) continue;
    // Posts of a channel can be previewed by everyone, signed in or not. For other groups, whoever
    // may not read sees the group's name as the title and no image, so the link does not reveal
    // the post.
    const open = group.type === 'broadcast' || (me && mayRead(community, group, me.id));
    return {
      id,
      title: open ? previewOf(post) : group.name,
      subtitle: group.name,
      cardKindLabel: 'Post',
      imageKey: open ? (post.attachments[0]?.assetId ?? null) : null,
      path: `/groups/${group.id}/post/${id}`,
      action: me && mayRead(community, group, me.id) ? 'open' : 'ask',
    };
  }
  return undefined;
});

onOpen('GET /v1/public/items/{slug}/{id}', ({ world, me, path }) => {
  const { item, creator } = itemBy(world, path.slug, path.id, me);
  return { title: item.title, creator: { displayName: creator.displayName } };
});

on('GET /v1/me/items/{slug}/{id}', ({ world, me, path, query }) => {
  const { community, creator, item } = itemBy(world, path.slug, path.id, me, query.handle);
  // `path` and `action` are taken out so that they do not reach the client as they are: they come
  // back as `appPath` and `viewer.action`.
  const { path: below, action = 'open', ...shown } = item;
  // The finder's action counts only for the team and members. Others must enter the community
  // first: a stranger with a link to a paid group gets "join" where entry is open, and "buy" where
  // entry itself costs money. A member who cannot read that group gets its own "buy".
  const inside = isStaff(community, me.id) || membershipOf(community, me.id);
  return {
    ...shown,
    slug: path.slug,
    appPath: `/community/${community.id}${below}`,
    creator: { displayName: creator.displayName },
    community: {
      id: community.id,
      name: community.name,
      handle: community.handle,
      isFree: community.entry === 'open',
    },
    viewer: { action: inside ? action : community.entry === 'payment' ? 'buy' : 'join' },
  };
});

onOpen('GET /v1/public/courses/{courseId}', ({ world, me, path }) => {
  const { item, creator } = itemBy(world, 'course', path.courseId, me);
  return { title: item.title, creatorName: creator.displayName };
});

/** Short codes and what they stand for. */
export const shortLinksOf = keptFor(
  (_world: World) =>
    new Map([
      ['Run6am', '/j/RUN6AM'],
      ['rivrs1', '/@riverside'],
    ]),
);

onOpen('GET /v1/public/share-links/{code}', ({ world, path }) => ({
  target: shortLinksOf(world).get(path.code) ?? refuse(404, 'link.not_found', 'This link leads nowhere'),
}));
