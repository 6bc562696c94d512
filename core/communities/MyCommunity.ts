import type { CommunitySummary, MemberStatus, UnreadCounts } from '@/contract/community';
import type { StaffPermission, StaffRole } from '@/contract/staff';

/** What a person is in one community. Everyone of the team is a moderator here; `TeamRole` tells them apart. */
export type CommunityRole = 'creator' | 'moderator' | 'member';
export type TeamRole = StaffRole;

/** What a person is in the app as a whole. */
export type ShellRole = 'creator' | TeamRole | 'member';

/** A community that the signed-in person runs, belongs to or works for. */
export interface MyCommunity extends CommunitySummary {
  unread?: UnreadCounts;
  /** Null for those who work here without being a member. */
  membershipId: string | null;
  /** The name by which the community knows the person. */
  alias: string;
  status: MemberStatus;
  role: CommunityRole;
  teamRole: TeamRole | null;
  staffPermissions: StaffPermission[];
  staffGroupIds?: string[];
  staffSince: string | null;
}
