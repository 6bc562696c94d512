/** How a group is shown and joined. */
export type GroupType = 'public' | 'broadcast' | 'private' | 'premium';
export type GroupJoinMode = 'open' | 'link' | 'approval' | 'invite' | 'payment' | 'synced';

export interface GroupAccess {
  membersCanPost: boolean;
  listedOnProfile: boolean;
  manualInvitesAllowed: boolean;
  liveAdvice: boolean;
}

export interface GroupSettingsRecord {
  commentsEnabled: boolean;
  topicsEnabled: boolean;
  hiddenIdentities: boolean;
  screenshotBlock: boolean;
  copyForwardEnabled: boolean;
  kidsGroup?: boolean;
  slowModeSeconds: number;
  autoPinReactions: number | null;
  theme: string | null;
  mastermind: Record<string, unknown> | null;
  inside?: string[];
  applyBy?: string | null;
  place?: string | null;
  callFirst?: boolean;
}

/** A chat group of a community, as the person who asks sees it. */
export interface Group {
  id: string;
  communityId: string;
  name: string;
  description: string | null;
  type: GroupType;
  joinMode: GroupJoinMode;
  joinQuestion: string | null;
  access: GroupAccess;
  settings: GroupSettingsRecord;
  mastermind?: Record<string, unknown> | null;
  syncedPlanIds: string[];
  productId: string | null;
  price: { pricePaise: number; interval?: string } | null;
  memberCount: number;
  memberCap: number | null;
  membership: 'active' | 'pending' | null;
  mutedUntil: string | null;
  position: number;
  createdAt: string;
  archivedAt: string | null;
  endsAt: string | null;
  applyBy: string | null;
  place: string | null;
  unreadCount: number;
  flaggedCount: number;
  postCount: number;
  lastMessageAt: string | null;
  lastMessagePreview: string | null;
  lastMessageAuthor: string | null;
  lastMessageFromMe: boolean | null;
}
