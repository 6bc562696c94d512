/*
 * Builds the view of a group that one reader gets and serves it singly or in lists. Lists keep the
 * groups that the reader may know of and sort them by position, and the same function then builds
 * each view, so one stored group can show different join modes, counts and previews to two people.
 * The read and mute routes change the reader's own member record and answer with a fresh view.
 */
import type { Group } from '@/contract/group';
import type { AnswerOf } from '../frame/AnswerOf';
import { noteRead } from '../chat/catchUp';
import { hasReported } from '../desk/storedReports';
import { on } from '../frame/on';
import { lastDayInside } from '../money/planAccess';
import { groupBy, groupMember, isStaff, mayRead, mySide } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import type { World } from '../world/World';
import { publishedPosts } from '../world/posts';
import { shownName } from '../world/names';
import { unreadPosts } from '../chat/unread';
import { previewOf } from '../world/previewOf';
import { isKeptOut } from './joinRequests';
import { isPaidFor, outlastsPlan } from './wayBack';

/** "Always" muted is a date that nobody lives to see. */
const ALWAYS = '2100-01-01T00:00:00.000Z';

/** A group as one reader sees it. */
export function groupView(
  world: World,
  community: StoredCommunity,
  group: StoredGroup,
  me: Person,
): AnswerOf<StoredGroup, Group> {
  // What is named here stays behind, and the rest of the stored group goes out through 'record'. A
  // new field that readers must not see has to be added to this list.
  const { members, messages, waitingPricePaise: _price, starterKey: _key, ...record } = group;
  const mine = members.find(({ personId }) => personId === me.id);
  const posts = publishedPosts(group).filter((post) => !post.hiddenFor.includes(me.id));
  // Relies on posts running from oldest to newest. Posts that the reader has reported are skipped
  // for the preview but still counted: with three posts and the newest reported, postCount is 3
  // and the preview shows the second.
  const last = mayRead(community, group, me.id)
    ? posts.findLast(({ id }) => !hasReported(world, me.id, id))
    : undefined;
  // Told to the reader only if it comes before the group's own end. Dates are compared as text,
  // and '~' sorts after every digit, so a group without an end counts as ending last.
  const inside = lastDayInside(world, community, me.id);
  return {
    ...record,
    communityId: community.id,
    memberCount: members.filter(({ status }) => status === 'active').length,
    membership: mine?.status ?? null,
    mutedUntil: mine?.mutedUntil ?? null,
    unreadCount: unreadPosts(group, me.id),
    flaggedCount: isStaff(community, me.id)
      ? messages.filter(({ moderationStatus }) => moderationStatus !== 'approved').length
      : 0,
    postCount: posts.length,
    lastMessageAt: last?.publishedAt ?? null,
    ...(group.price && !last && { lastPostAt: posts.at(-1)?.publishedAt ?? null }),
    lastMessagePreview: last ? previewOf(last) : null,
    lastMessageAuthor: last ? shownName(world, community, group, last, me) : null,
    lastMessageFromMe: last ? last.authorId === me.id : null,
    ...(inside && inside < (group.endsAt ?? '~') && { closesToMe: inside }),
    ...(outlastsPlan(community, group, me.id) && { outlastsPlan: true }),
    // To whoever has paid for it already the door stands open, unless the team has just shown them out of it.
    ...(group.joinMode !== 'open' &&
      isPaidFor(world, community, group, me.id) &&
      !isKeptOut(group, me.id) &&
      (mine ? { staysOpen: true } : { joinMode: 'open', price: null, productId: null })),
  };
}

/** The groups that a person may know of: those on show, and those the person is in. */
export const mayKnowOf = (world: World, community: StoredCommunity, group: StoredGroup, me: Person) =>
  isStaff(community, me.id) ||
  group.members.some(({ personId }) => personId === me.id) ||
  (group.access.listedOnProfile && !group.archivedAt) ||
  isPaidFor(world, community, group, me.id);

export const groupsFor = (world: World, community: StoredCommunity, me: Person) =>
  community.groups
    .filter((group) => mayKnowOf(world, community, group, me))
    .toSorted((a, b) => a.position - b.position)
    .map((group) => groupView(world, community, group, me));

// Staff get their community even without a member record; others need to be active or muted there.
on('GET /v1/me/groups', ({ world, me }) => ({
  communities: world.communities
    .filter(
      (community) =>
        isStaff(community, me.id) ||
        community.members.some(
          ({ personId, status }) => personId === me.id && (status === 'active' || status === 'muted'),
        ),
    )
    .map((community) => ({ communityId: community.id, groups: groupsFor(world, community, me) })),
}));

on('GET /v1/communities/{communityId}/groups', ({ world, me, path }) => ({
  groups: groupsFor(world, mySide(world, me, path.communityId), me),
}));

on('GET /v1/communities/{communityId}/groups/{groupId}', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  return groupView(world, community, groupBy(community, path.groupId), me);
});

on('POST /v1/communities/{communityId}/groups/{groupId}/read', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const group = groupBy(community, path.groupId);
  const member = groupMember(group, me.id);
  const posts = publishedPosts(group);
  // An unknown or missing messageId means everything up to the newest post.
  const upTo = posts.find(({ id }) => id === body?.messageId) ?? posts.at(-1);
  // The mark only moves forward: opening a post from 10:00 after reading up to 12:00 changes
  // nothing. noteRead runs before the move, while the member still has the old mark.
  if (member && upTo && upTo.publishedAt! > member.readUpTo) {
    noteRead(member);
    member.readUpTo = upTo.publishedAt!;
  }
  return groupView(world, community, group, me);
});

on('POST /v1/communities/{communityId}/groups/{groupId}/mute', ({ world, me, path, body }) => {
  const community = mySide(world, me, path.communityId);
  const group = groupBy(community, path.groupId);
  const member = groupMember(group, me.id);
  // Whoever is not a member has nothing to mute and simply gets the view back.
  if (member) member.mutedUntil = body.until === 'always' ? ALWAYS : body.until;
  return groupView(world, community, group, me);
});
