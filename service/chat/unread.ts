import type { UnreadCounts } from '@/contract/community';
import { threadsOf, unreadFor } from '../direct/dmThreads';
import { groupMember, may } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredGroup } from '../world/StoredGroup';
import { publishedPosts } from '../world/posts';

/** Posts of others that came after what the person has read. */
export function unreadPosts(group: StoredGroup, personId: string): number {
  const member = groupMember(group, personId);
  if (!member || group.archivedAt) return 0;
  return publishedPosts(group).filter(
    (post) =>
      post.authorId !== personId && post.publishedAt! > member.readUpTo && !post.hiddenFor.includes(personId),
  ).length;
}

export const unreadOf = (community: StoredCommunity, me: Person): UnreadCounts => ({
  dm: threadsOf(community)
    .filter(({ memberId }) => memberId === me.id)
    .reduce((sum, thread) => sum + unreadFor(thread, me.id), 0),
  // Whoever answers for the creator has the inbox among their messages, without what they wrote to it themselves.
  inbox: may(community, me.id, 'inbox.manage')
    ? threadsOf(community).filter(
        (thread) => thread.memberId !== me.id && unreadFor(thread, community.creatorId),
      ).length
    : 0,
  posts: community.groups.reduce((sum, group) => sum + unreadPosts(group, me.id), 0),
});
