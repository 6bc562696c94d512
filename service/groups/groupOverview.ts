/*
 * Answers what a group tells about itself: its team with the creator first, up to three names of
 * active members outside the team, and how many attachments other than audio its posts hold. Posts
 * hidden for the reader do not count.
 */
import type { GroupOverview } from '@/contract/group';
import { on } from '../frame/on';
import { groupBy, isStaff, mayRead, mySide, personBy } from '../world/access';
import { shownName } from '../world/names';
import { publishedPosts } from '../world/posts';

on('GET /v1/communities/{communityId}/groups/{groupId}/about', ({ world, me, path }) => {
  const community = mySide(world, me, path.communityId);
  const group = groupBy(community, path.groupId);
  const team = [{ personId: community.creatorId, role: 'creator' as const }, ...community.team].map(
    ({ personId, role }): GroupOverview['team'][number] => {
      const { displayName, avatarKey } = personBy(world, personId);
      return { name: displayName, avatarKey, role };
    },
  );
  // Whoever may not read the group still gets the team. Null marks the count as withheld, where 0
  // would claim that nothing has been shared.
  if (!mayRead(community, group, me.id)) return { team, aliases: [], sharedCount: null };
  return {
    team,
    aliases: group.members
      .filter(({ personId, status }) => status === 'active' && !isStaff(community, personId))
      .map(({ personId }) => shownName(world, community, group, { authorId: personId }, me))
      // In the order of their joining, the names of one group would tell whose numbers stand in another.
      .toSorted()
      .slice(0, 3),
    sharedCount: publishedPosts(group)
      .filter(({ hiddenFor }) => !hiddenFor.includes(me.id))
      .flatMap(({ attachments }) => attachments.filter(({ kind }) => kind !== 'audio')).length,
  };
});
