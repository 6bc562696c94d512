import type {
  JoinedCommunity,
  MyCommunitiesPayload,
  RunningCommunity,
  StaffedCommunity,
} from '@/contract/community';

import type { MyCommunity, ShellRole, TeamRole } from './MyCommunity';

const NOTHING_UNREAD = { dm: 0, inbox: 0, posts: 0 };

/** A banned person still has a record of the membership, but is no member. */
export const isMembership = ({ status }: { status: string }) => status === 'active' || status === 'muted';

export function teamRoleOf(staffRole: string | null | undefined): TeamRole | null {
  if (!staffRole) return null;
  return staffRole === 'content_manager' ? 'content_manager' : 'moderator';
}

const asCreator = (community: RunningCommunity): MyCommunity => ({
  ...community,
  role: 'creator',
  teamRole: null,
  staffPermissions: [],
  staffGroupIds: [],
  staffSince: null,
});

const asMember = (community: JoinedCommunity, grant?: StaffedCommunity): MyCommunity => ({
  ...community,
  role: grant ? 'moderator' : 'member',
  teamRole: teamRoleOf(grant?.staffRole),
  staffPermissions: grant?.staffPermissions ?? [],
  staffGroupIds: grant?.groupIds ?? community.staffGroupIds,
  staffSince: grant?.staffSince ?? community.staffSince ?? null,
});

const asStaff = (grant: StaffedCommunity): MyCommunity => ({
  ...grant,
  // Whoever answers for the creator sees that members wait.
  unread: { ...NOTHING_UNREAD, inbox: grant.unread?.inbox ?? 0 },
  membershipId: null,
  alias: '',
  status: 'active',
  role: 'moderator',
  teamRole: teamRoleOf(grant.staffRole),
  staffGroupIds: grant.groupIds,
  staffSince: grant.staffSince ?? null,
});

/** One list of all a person's communities, each once and with the person's role: run, joined, then worked for. */
export function mergeCommunities({ running = [], joined = [], staffing = [] }: MyCommunitiesPayload) {
  const own = new Set(running.map(({ id }) => id));
  const grants = new Map(staffing.filter(({ id }) => id).map((grant) => [grant.id, grant]));
  const members = joined
    .filter((community) => !own.has(community.id) && isMembership(community))
    .map((community) => {
      const grant = grants.get(community.id);
      grants.delete(community.id);
      return asMember(community, grant);
    });
  const staff = [...grants.values()].filter(({ id }) => !own.has(id)).map(asStaff);
  return [...running.map(asCreator), ...members, ...staff];
}

export function shellRoleOf(communities: readonly MyCommunity[]): ShellRole {
  if (communities.some(({ role }) => role === 'creator')) return 'creator';
  if (communities.some(({ teamRole }) => teamRole === 'content_manager')) return 'content_manager';
  return communities.some(({ role }) => role === 'moderator') ? 'moderator' : 'member';
}
