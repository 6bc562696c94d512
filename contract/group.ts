import type { AccentKey } from './hue';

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
  theme: AccentKey | null;
  mastermind: Mastermind | null;
  inside?: string[];
  applyBy?: string | null;
  place?: string | null;
  callFirst?: boolean;
}

/** A group that takes a few members through applications. */
export interface Mastermind {
  seats: number;
  [detail: string]: unknown;
}

export interface GroupPrice {
  pricePaise: number;
  interval?: 'month' | 'quarter' | 'year';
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
  mastermind?: Mastermind | null;
  syncedPlanIds: string[];
  productId: string | null;
  price?: GroupPrice | null;
  memberCount: number;
  memberCap?: number | null;
  membership: 'active' | 'pending' | null;
  mutedUntil?: string | null;
  position: number;
  createdAt: string;
  archivedAt: string | null;
  endsAt?: string | null;
  applyBy?: string | null;
  place?: string | null;
  unreadCount: number;
  flaggedCount: number;
  postCount: number;
  lastMessageAt: string | null;
  lastMessagePreview: string | null;
  lastMessageAuthor?: string | null;
  lastMessageFromMe: boolean | null;
}

/** A way into a group that came with something the person bought. */
export interface IncludedAccess {
  endsAt?: string | null;
  productName?: string;
}

export interface GroupEndpoints {
  '/v1/me/groups/{groupId}/included-access': { get: { answer: IncludedAccess } };
  '/v1/me/groups': { get: { answer: { communities: { communityId: string; groups: Group[] }[] } } };
  '/v1/communities/{communityId}/groups': { get: { answer: { groups: Group[] } } };
  '/v1/communities/{communityId}/groups/{groupId}': { get: { answer: Group } };
  '/v1/communities/{communityId}/groups/{groupId}/read': {
    post: { body: { messageId?: string }; answer: Group };
  };
  '/v1/communities/{communityId}/groups/{groupId}/mute': {
    post: { body: { until: string | null }; answer: Group };
  };
}
