import type { Community, MemberStatus } from '@/contract/community';
import type { CommunityLink } from '@/contract/join';
import type { StaffPermission, StaffRole } from '@/contract/staff';
import type { GroupMember, StoredGroup } from './StoredGroup';

export interface Membership {
  id: string;
  personId: string;
  /** The person's name in this community. */
  alias: string;
  status: MemberStatus;
  joinedAt: string;
  /** Until then the member may read, but not write. */
  silencedUntil: string | null;
  /** When they were a member before they left or were taken out. */
  timesIn?: { from: string; until: string }[];
  /** How they had gone, if they had been a member before. */
  cameBack?: MemberStatus;
  /**
   * The groups that they were in for nothing when their paid entry ran out, or the team took them out: theirs again once
   * they pay, or are let back in.
   */
  placesKept?: (GroupMember & { groupId: string })[];
  /** The team lets them in again: as they come, their plans go on as before. */
  letBack?: boolean;
}

/** What a creator lets someone of the team do. */
export interface StaffGrant {
  personId: string;
  role: StaffRole;
  permissions: StaffPermission[];
  groupIds: string[];
  since: string;
}

export interface StoredCommunity extends Omit<
  Community,
  | 'memberCount'
  | 'creatorName'
  | 'creatorVerified'
  | 'creatorHandle'
  | 'creatorAvatarKey'
  | 'welcomeMessage'
  | 'placeShown'
> {
  welcomeMessage?: string | null;
  placeShown?: Record<string, boolean>;
  links?: CommunityLink[];
  /** How a person gets in: at once, when the creator agrees, or by paying. */
  entry: 'open' | 'approval' | 'payment';
  /** The creator included. */
  members: Membership[];
  team: StaffGrant[];
  groups: StoredGroup[];
}
