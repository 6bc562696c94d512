/*
 * Shows communities to the people who use them. summaryOf gives the short form for lists, and
 * communityView adds the details to it for a single community; the route that changes settings
 * answers with it as well. One route here lists a person's communities by their part in them, the
 * other opens one by its id. Both read the stored community anew on each request and change
 * nothing.
 */
import type { Community, CommunitySummary, MemberStatus } from '@/contract/community';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { unreadOf } from '../chat/unread';
import { referralRewardOf } from '../people/storedPrograms';
import { communityBy, grantOf, isIn, membershipOf, personBy, rightsOf } from '../world/access';
import type { Membership, StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';

/**
 * Counts those who are in at present, not all memberships, since people who left or were taken out
 * stay in the list with their status.
 */
export function summaryOf(world: World, community: StoredCommunity): CommunitySummary {
  const { id, name, handle, avatarKey, coverKey, theme, niche, memberCountHidden, communityStatus } =
    community;
  const creator = personBy(world, community.creatorId);
  return {
    id,
    name,
    handle,
    avatarKey,
    coverKey,
    theme,
    niche,
    memberCount: community.members.filter(isIn).length,
    memberCountHidden,
    creatorName: creator.displayName,
    creatorAvatarKey: creator.avatarKey,
    creatorVerified: creator.verified,
    communityStatus,
  };
}

/**
 * Fields that a stored community may lack are filled with null, an empty text or an empty object,
 * so that the reader always finds them.
 */
export function communityView(world: World, community: StoredCommunity): Community {
  const creator = personBy(world, community.creatorId);
  return {
    ...summaryOf(world, community),
    description: community.description,
    creatorId: creator.id,
    creatorHandle: creator.handle ?? '',
    createdAt: community.createdAt,
    listedInSearch: community.listedInSearch,
    exam: community.exam ?? null,
    quietHours: community.quietHours ?? null,
    homeWidget: community.homeWidget ?? null,
    rules: community.rules,
    welcomeMessage: community.welcomeMessage ?? null,
    languages: community.languages,
    placeShown: community.placeShown ?? {},
    referralReward: referralRewardOf(community),
  };
}

/** Someone who may read, but not write for a while, counts as muted. */
const statusOf = ({ status, silencedUntil }: Membership): MemberStatus =>
  status === 'active' && silencedUntil && silencedUntil > new Date().toISOString() ? 'muted' : status;

on('GET /v1/me/communities', ({ world, me }) => {
  const mine = (community: StoredCommunity) => ({
    ...summaryOf(world, community),
    unread: unreadOf(community, me),
  });
  // A community is either in running or in joined, decided by its creator. Staffing is worked out
  // apart from these, so a member who is also staff finds it in both lists. Joined has no filter
  // on the status: a membership that has ended is listed too, and the status tells.
  return {
    running: world.communities
      .filter(({ creatorId }) => creatorId === me.id)
      .map((community) => {
        // Relies on creators having a membership in their own community; without one, this would
        // throw and the whole list would fail.
        const { id, alias } = membershipOf(community, me.id)!;
        return { ...mine(community), membershipId: id, alias, status: 'active' };
      }),
    joined: world.communities.flatMap((community) =>
      community.members
        .filter(({ personId }) => personId === me.id && community.creatorId !== me.id)
        .map((membership) => ({
          ...mine(community),
          membershipId: membership.id,
          alias: membership.alias,
          status: statusOf(membership),
        })),
    ),
    staffing: world.communities.flatMap((community) => {
      const grant = grantOf(community, me.id);
      // An empty list makes flatMap leave out communities where the person is no staff.
      if (!grant) return [];
      const { role, groupIds, since } = grant;
      return [
        {
          ...mine(community),
          staffRole: role,
          staffPermissions: rightsOf(grant),
          groupIds,
          staffSince: since,
        },
      ];
    }),
  };
});

on('GET /v1/communities/{communityId}', ({ world, me, path }) => {
  const community = communityBy(world, path.communityId);
  // Undefined for someone who was never a member. They may see the community, as may those who
  // left by themselves; being banned or removed is what closes it.
  const status = community.members.find(({ personId }) => personId === me.id)?.status;
  // Relies on refuse throwing, as nothing else here keeps the view below from being sent.
  if (status === 'banned' || status === 'removed')
    refuse(403, 'membership.required', 'Only members can see this');
  return communityView(world, community);
});
