import type { MemberStatus } from './community';

export interface CommunityMember {
  membershipId: string;
  displayName: string | null;
  alias: string;
  avatarKey: string | null;
  /** Of the group that was asked for, else of the community. */
  joinedAt: string;
  /** "owner" for the creator, "member" for those who are not on the team. */
  role: string;
  status: MemberStatus;
  mutedUntil: string | null;
  /** For a plan that renews. */
  paying: boolean;
  /** How the person came into the group that was asked for. */
  grantedVia?: string;
}

export interface MembersPage {
  members: CommunityMember[];
  nextCursor?: string | null;
}

/** "fresh" joined within 30 days, "expiring" has paid access that ends within 7, "held" may not take part. */
export type MemberFilter = 'all' | 'paying' | 'fresh' | 'expiring' | 'muted' | 'banned' | 'held' | 'quiet';

/** What the team does with one member. The hours are of a mute. */
export interface MemberAction {
  action: 'mute' | 'unmute' | 'warn' | 'remove' | 'ban' | 'unban';
  hours: number;
  reason?: string;
  /** The post that it is for. Until that is reported anew, whoever warns again has warned once. */
  messageId?: string;
}

export interface JoinAnswer {
  groupName: string;
  at: string;
  question: string | null;
  answer: string;
}

export interface MemberSummary {
  joinedAt: string;
  strikes: number;
  /** What the member wrote to get into groups, the newest first. */
  answers: JoinAnswer[];
}

export interface BulkRemoval {
  /** Membership ids. */
  removed: string[];
  /** "owner", "not_present", "not_found" … */
  skipped: { membershipId: string; reason: string }[];
}

/** "removed": from the community, or from the group that is asked for. */
export type Restriction = 'muted' | 'removed';

/** Somebody whom the person who asks has hidden. */
export interface MemberBlock {
  /** By which they are shown again. A name and an alias have one each: the same would tell that they are one person. */
  membershipId: string;
  alias: string;
  blockedAt: string;
}

/** A member who has gone quiet. */
export interface AtRiskMember extends Pick<
  CommunityMember,
  'membershipId' | 'displayName' | 'alias' | 'avatarKey'
> {
  /** The name of what the member pays for. */
  plan: string | null;
  quietDays: number;
  /** The platform writes a time, the device milliseconds. */
  nudgedAt: string | number | null;
}

/** A request to join one group. */
export interface JoinRequest {
  id: string;
  groupId: string;
  groupName: string;
  displayName: string | null;
  alias: string;
  memberSince: string | null;
  strikes?: number;
  question: string | null;
  answer: string | null;
  /** What the person wrote in the group's own form. */
  formAnswerId?: string;
  payment: { totalPaise: number; paidAt: string } | null;
  callRequestedAt: string | null;
  createdAt: string;
  status: string;
  /** It was refused, and its person has not gone on since. */
  canTakeBack?: boolean;
}

export interface MemberEndpoints {
  '/v1/communities/{communityId}/members': {
    get: {
      /** `q` is part of a name. */
      query: {
        limit?: number;
        groupId?: string;
        cursor?: string;
        only?: Restriction | 'team';
        filter?: MemberFilter;
        q?: string;
        membershipId?: string;
      };
      answer: MembersPage;
    };
  };
  /** Whose watermark this is: its eight characters begin the person's id. */
  '/v1/communities/{communityId}/members/trace': {
    get: { query: { code: string }; answer: { member: CommunityMember | null } };
  };
  '/v1/communities/{communityId}/members/hidden': { get: { answer: MemberBlock[] } };
  '/v1/communities/{communityId}/insights/at-risk': { get: { answer: AtRiskMember[] } };
  '/v1/communities/{communityId}/groups/{groupId}/members/{membershipId}': {
    delete: { answer: { ok: true } };
    /** Takes the removal back: they are in it as before, unless they had paid for it and that time is over. */
    put: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/members/{membershipId}': {
    patch: { body: MemberAction; answer: CommunityMember };
  };
  '/v1/communities/{communityId}/members/{membershipId}/summary': { get: { answer: MemberSummary } };
  /** 100 at most. */
  '/v1/communities/{communityId}/members/remove': {
    post: { body: { membershipIds: string[]; reason?: string }; answer: BulkRemoval };
  };
  /** Out of the community, its groups and its team. */
  '/v1/communities/{communityId}/leave': { post: { answer: { ok: true } } };
  /** Their posts and comments go from my own view, or come back. */
  '/v1/communities/{communityId}/members/{membershipId}/hide': {
    /** The name by which the reader knows them. */
    post: { body: { name: string }; answer: { ok: true } };
    delete: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/requests': {
    get: { answer: { requests: JoinRequest[] } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/decide': {
    post: { body: { approve: boolean }; answer: JoinRequest };
    /** Takes back a no: the request waits as before. */
    delete: { answer: JoinRequest };
  };
  '/v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/call': {
    post: { answer: { callRequestedAt: string } };
  };
  '/v1/communities/{communityId}/access-requests': { get: { answer: JoinRequest[] } };
}
