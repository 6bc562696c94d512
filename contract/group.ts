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
  /** It came with something that the reader has paid for: whoever leaves it can come back. */
  staysOpen?: boolean;
  /** The end of my plan leaves me in: I have bought the group besides, or was let in without one. */
  outlastsPlan?: boolean;
  mutedUntil?: string | null;
  position: number;
  createdAt: string;
  archivedAt: string | null;
  endsAt?: string | null;
  /** Before that, my plan for the community ends, which I have cancelled or paused. */
  closesToMe?: string;
  applyBy?: string | null;
  place?: string | null;
  unreadCount: number;
  flaggedCount: number;
  postCount: number;
  lastMessageAt: string | null;
  /** The same for whoever may buy the group and reads nothing in it yet. No list sorts by it. */
  lastPostAt?: string | null;
  lastMessagePreview: string | null;
  lastMessageAuthor?: string | null;
  lastMessageFromMe: boolean | null;
}

/** What is left out stays as it is, also inside `access` and `settings`. */
export interface GroupChange extends Partial<
  Pick<Group, 'name' | 'description' | 'type' | 'joinMode' | 'joinQuestion' | 'memberCap' | 'endsAt'>
> {
  access?: Partial<GroupAccess>;
  settings?: Partial<GroupSettingsRecord>;
  /** Ends the members' plans; cannot be undone. */
  makeFree?: true;
  unarchive?: true;
}

/** A way into a group that came with something the person bought. */
export interface IncludedAccess {
  endsAt?: string | null;
  productName?: string;
}

/**
 * The app names the id: a second try after a lost answer makes no second group. It is as it was sent last, until somebody
 * comes in or says something.
 */
export interface NewGroup extends Pick<
  Group,
  'id' | 'name' | 'description' | 'type' | 'joinMode' | 'joinQuestion' | 'access' | 'syncedPlanIds'
> {
  settings: Pick<GroupSettingsRecord, 'theme' | 'mastermind' | 'inside' | 'applyBy' | 'place' | 'callFirst'>;
  /** A paid group's own price. It waits while the creator is not verified. */
  plan: Required<GroupPrice> | null;
}

/** The last thing that happened between me and a group's door. */
export interface MyGroupRequest {
  id: string;
  status: 'pending' | 'approved' | 'rejected' | 'removed';
  createdAt: string;
  question: string | null;
  answer: string | null;
  callRequestedAt: string | null;
  decidedAt: string | null;
  canAskAgainAt: string | null;
}

/** Who is in a group. Its members and what they shared are told only to those who may read it. */
export interface GroupOverview {
  team: { name: string; avatarKey: string | null; role: 'creator' | 'moderator' | 'content_manager' }[];
  /** Of a few members. */
  aliases: string[];
  sharedCount: number | null;
}

export interface GroupEndpoints {
  '/v1/communities/{communityId}/groups/{groupId}/about': { get: { answer: GroupOverview } };
  '/v1/communities/{communityId}/groups/{groupId}/my-request': {
    get: { answer: { request: MyGroupRequest | null } };
  };
  '/v1/me/groups/{groupId}/included-access': { get: { answer: IncludedAccess } };
  '/v1/me/groups': { get: { answer: { communities: { communityId: string; groups: Group[] }[] } } };
  '/v1/communities/{communityId}/groups': {
    get: { answer: { groups: Group[] } };
    post: { body: NewGroup; answer: Group };
  };
  '/v1/communities/{communityId}/groups/{groupId}': {
    get: { answer: Group };
    patch: { body: GroupChange; answer: Group };
  };
  '/v1/communities/{communityId}/groups/{groupId}/read': {
    post: { body: { messageId?: string }; answer: Group };
  };
  /** Whoever pays for it stays in until the paid day, and the plan stops renewing. */
  '/v1/communities/{communityId}/groups/{groupId}/leave': { post: { answer: Group } };
  '/v1/communities/{communityId}/groups/{groupId}/mute': {
    post: { body: { until: string | null }; answer: Group };
  };
}
