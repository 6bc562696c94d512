import type { LocaleCode } from './account';
import type { HueKey } from './hue';
import type { HomeWidgetKind, NicheKey } from './niche';
import type { ReferralReward } from './referrals';
import type { StaffPermission, StaffRole } from './staff';

/** What lists and pages show of a community. */
export interface CommunitySummary {
  id: string;
  name: string;
  handle: string;
  avatarKey: string | null;
  coverKey: string | null;
  theme: HueKey | null;
  niche: NicheKey | null;
  memberCount: number;
  memberCountHidden: boolean;
  creatorName: string;
  creatorAvatarKey: string | null;
  creatorVerified: boolean;
  communityStatus: 'active' | 'suspended';
}

export interface Community extends CommunitySummary {
  description: string | null;
  creatorId: string;
  creatorHandle: string;
  createdAt: string;
  /** Anyone can find it; only then do its posts have pages of their own. */
  listedInSearch: boolean;
  /** What its members prepare for. Days are India's, as "2026-03-09". */
  exam?: { date: string | null; name: string | null; focus: string | null; planStart: string | null } | null;
  /** On the 24-hour clock, as "22:00". */
  quietHours?: { start: string; end: string; tz: string } | null;
  /** The creator's choice of the card of the day. Without one, the niche's own shows. */
  homeWidget?: HomeWidgetKind | 'none' | null;
  /** One on each line. */
  rules: string | null;
  welcomeMessage: string | null;
  /** Codes of the languages that are spoken here. */
  languages: string[];
  /** Which places of the niche its creator shows, by their key. */
  placeShown: Record<string, boolean>;
  /** While members get credits for the friends they bring. */
  referralReward?: ReferralReward | null;
}

type Changeable =
  | 'name'
  | 'description'
  | 'niche'
  | 'rules'
  | 'welcomeMessage'
  | 'theme'
  | 'listedInSearch'
  | 'memberCountHidden'
  | 'avatarKey'
  | 'coverKey'
  | 'quietHours'
  | 'homeWidget'
  | 'languages'
  | 'placeShown';

/** What is left out stays as it is; null clears. */
export type CommunityChange = Partial<Pick<Community, Changeable>>;

export interface UnreadCounts {
  /** Direct messages from the creator. */
  dm: number;
  /** Threads of the creator's inbox. */
  inbox: number;
  /** Posts of all groups. */
  posts: number;
}

export interface RunningCommunity extends CommunitySummary {
  unread: UnreadCounts;
  membershipId: string;
  alias: string;
  status: 'active';
}

/** Only "active" and "muted" count as being a member. */
export type MemberStatus = 'active' | 'muted' | 'pending' | 'banned' | 'left' | 'removed';

export interface JoinedCommunity extends CommunitySummary {
  unread: UnreadCounts;
  membershipId: string;
  alias: string;
  status: MemberStatus;
  staffGroupIds?: string[];
  staffSince?: string | null;
}

export interface StaffedCommunity extends CommunitySummary {
  staffRole: StaffRole;
  staffPermissions: StaffPermission[];
  groupIds: string[];
  staffSince: string | null;
  /** Only the inbox counts for who has not joined. */
  unread?: UnreadCounts;
}

export interface MyCommunitiesPayload {
  running?: RunningCommunity[];
  joined?: JoinedCommunity[];
  staffing?: StaffedCommunity[];
}

/** What a new community begins with. */
export interface StarterKit {
  language: LocaleCode;
  /** Keys of the topic's groups that it does without. */
  skipGroups: string[];
  groupPrices: [];
}

/** What its creator says of a community that is to be. */
export interface NewCommunity {
  name: string;
  /** Its address on the web. */
  handle: string;
  niche: NicheKey;
  theme: HueKey;
  description?: string;
  starterKit: StarterKit;
  /** Posted by the creator as the first thing that members read. */
  welcomePost?: string;
  startProTrial?: boolean;
}

export interface CommunityEndpoints {
  '/v1/communities': { post: { body: NewCommunity; answer: Community } };
  '/v1/me/communities': { get: { answer: MyCommunitiesPayload } };
  '/v1/communities/{communityId}': {
    get: { answer: Community };
    patch: { body: CommunityChange; answer: Community };
  };
  '/v1/communities/handle/{handle}/availability': { get: { answer: { available: boolean } } };
}
