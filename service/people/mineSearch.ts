import type {
  MineSearchGroup,
  MineSearchKind,
  MineSearchPerson,
  MineSearchPost,
} from '@/contract/mineSearch';

import { dotsOrNot } from '@/contract/agreed/foldText';
import { heardAt } from '@/contract/agreed/soundOf';
import { on } from '../frame/on';
import { groupsFor } from '../groups/groups';
import { hasHidden } from './hiddenMembers';
import { grantOf, isStaff, mayRead, membershipOf, personBy } from '../world/access';
import { isNamedTo, ownNameFor } from '../world/names';
import type { Person } from '../world/Person';
import { isSeenBy } from '../world/seenMessage';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import { filesOn, jobTitleOf, textsOn } from '../world/textsOn';
import type { World } from '../world/World';

const MOST = 30;
const MOST_POSTS = 100;
/** A result has one line: what was looked for must stand near its start. */
const LEAD = 12;

/** Finds every word at the start of a word, and tells where the first one stands; -1 when one is missing. */
function finderOf(term: string) {
  const words = term.normalize().match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];
  const places = words.map((word) => {
    const pattern = new RegExp(`(?<![\\p{L}\\p{M}\\p{N}])${dotsOrNot(word)}`, 'iu');
    return (text: string) => {
      const at = text.search(pattern);
      return at < 0 ? heardAt(text, word) : at;
    };
  });
  return (text: string) =>
    places.length ? Math.min(...places.map((placeIn) => placeIn(text.normalize()))) : -1;
}

interface Search {
  world: World;
  me: Person;
  community: StoredCommunity;
  find: (text: string) => number;
}

const placeOf = ({ id, name, theme }: StoredCommunity) => ({
  communityId: id,
  communityName: name,
  communityTheme: theme,
});

const readable = ({ community, me }: Search) =>
  community.groups.filter((group) => mayRead(community, group, me.id));

function snippetOf(text: string, at: number) {
  const start = at > LEAD ? text.indexOf(' ', at - LEAD / 2) + 1 : 0;
  const from = at > LEAD && (start === 0 || start > at) ? at : start;
  return `${from ? '…' : ''}${text.slice(from, from + 160)}`;
}

/** Whom the reader knows by name wherever they write. */
const isKnown = ({ community, me }: Search, who: string) => who === me.id || isStaff(community, me.id);

const isNamed = ({ world, community, me }: Search, who: string) =>
  who === me.id || isNamedTo(world, community, who, me);

function postsOf(search: Search, authorId: string | undefined): MineSearchPost[] {
  const { world, community, me, find } = search;
  const author = community.members.find(({ id }) => id === authorId);
  const named = author && !isKnown(search, author.personId) ? isNamed(search, author.personId) : null;
  if (authorId && (!author || !membershipOf(community, author.personId))) return [];
  return readable(search).flatMap((group) =>
    group.messages.flatMap((post) => {
      const { id, parentId, publishedAt, moderationStatus, payload } = post;
      const held = moderationStatus === 'held';
      if (!publishedAt || !(held || moderationStatus === 'approved')) return [];
      if (author && (parentId || post.authorId !== author.personId)) return [];
      const isShown = (message: StoredMessage) => isSeenBy({ community, group }, message, me);
      if (!isShown(post)) return [];
      // Posts under another name than the one that was looked for would tell that both are the same person.
      if (named !== null && Boolean(ownNameFor(world, community, group, post, me)) !== named) return [];
      const text = (post.body ?? post.poll?.question ?? '').normalize().replace(/\s+/g, ' ');
      const name = typeof payload?.title === 'string' ? payload.title : filesOn(post)[0];
      const title = jobTitleOf(post) ?? name ?? null;
      const at = author ? 0 : find(text);
      if (at < 0 && find(textsOn(post)) < 0) return [];
      // A comment is found as long as its post is there.
      if (parentId && !group.messages.some((each) => each.id === parentId && isShown(each))) return [];
      return {
        ...placeOf(community),
        communityAvatarKey: community.avatarKey,
        groupId: group.id,
        groupName: group.name,
        snippet: at < 0 ? '' : snippetOf(text, at),
        id,
        title,
        publishedAt,
        held,
      };
    }),
  );
}

const groupsOf = ({ world, community, me, find }: Search): MineSearchGroup[] =>
  groupsFor(world, community, me)
    .filter(({ name }) => find(name) >= 0)
    .map(({ id, name, memberCount, membership, archivedAt }) => ({
      ...placeOf(community),
      communityAvatarKey: community.avatarKey,
      id,
      name,
      memberCount,
      myStatus: isStaff(community, me.id) ? null : (membership ?? 'none'),
      archived: Boolean(archivedAt),
    }));

function peopleOf(search: Search): MineSearchPerson[] {
  const { world, community, me, find } = search;
  const everyone = [{ personId: community.creatorId }, ...community.team, ...community.members];
  return [...new Set(everyone.map((each) => each.personId))].flatMap((id) => {
    const { displayName, avatarKey } = personBy(world, id);
    const membership = membershipOf(community, id);
    const inTeam = isStaff(community, id);
    const named = isNamed(search, id);
    if ((!membership && !inTeam) || hasHidden(community, me, id, named)) return [];
    // A member is known and found by the name or by the alias: both together would tell who writes under the alias.
    const alias = named && !isKnown(search, id) ? null : (membership?.alias ?? null);
    const name = named ? displayName : (alias ?? '');
    if (find(`${name} ${alias ?? ''}`) < 0) return [];
    return {
      ...placeOf(community),
      kind: id === community.creatorId ? 'creator' : inTeam ? 'team' : 'member',
      role: grantOf(community, id)?.role ?? null,
      name,
      alias,
      membershipId: membership?.id ?? null,
      avatarKey: named ? avatarKey : null,
      isMe: id === me.id,
    };
  });
}

on('GET /v1/me/search', ({ world, me, query: { q = '', kind = 'all', communityId, authorId } }) => {
  const find = finderOf(q.slice(0, 200));
  const searches = world.communities
    .filter(({ id }) => !communityId || id === communityId)
    .filter(({ communityStatus, creatorId }) => communityStatus === 'active' || creatorId === me.id)
    .filter((community) => membershipOf(community, me.id) || isStaff(community, me.id))
    .map((community) => ({ world, me, community, find }));
  const within = (wanted: MineSearchKind) => (kind === 'all' || kind === wanted ? searches : []);
  const posts = within('posts').flatMap((search) => postsOf(search, authorId));
  return {
    posts: posts.toSorted((a, b) => b.publishedAt.localeCompare(a.publishedAt)).slice(0, MOST_POSTS),
    ...(posts.length > MOST_POSTS && { hasMorePosts: true }),
    groups: within('groups').flatMap(groupsOf).slice(0, MOST),
    people: within('people').flatMap(peopleOf).slice(0, MOST),
  };
});
