export interface Member {
  membershipId: string;
  displayName: string | null;
  alias: string;
  avatarKey: string | null;
  joinedAt: string;
  role: string;
  /** How the person came into the group that was asked for. */
  grantedVia?: string;
}

export interface MembersPage {
  members: Member[];
  nextCursor?: string | null;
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
  payment: { totalPaise: number; paidAt: string } | null;
  callRequestedAt: string | null;
  createdAt: string;
  status: string;
}

export interface MemberEndpoints {
  '/v1/communities/{communityId}/members': {
    get: { query: { limit?: number; groupId?: string; cursor?: string }; answer: MembersPage };
  };
  '/v1/communities/{communityId}/members/{membershipId}': {
    patch: {
      body: { action: 'mute' | 'unmute' | 'ban' | 'unban' | 'remove'; hours?: number; reason?: string };
      answer: Member;
    };
  };
  /** Out of the community, its groups and its team. */
  '/v1/communities/{communityId}/leave': { post: { answer: { ok: true } } };
  /** Their posts and comments go from my own view, or come back. */
  '/v1/communities/{communityId}/members/{membershipId}/hide': {
    post: { answer: { ok: true } };
    delete: { answer: { ok: true } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/requests': {
    get: { answer: { requests: JoinRequest[] } };
  };
  '/v1/communities/{communityId}/groups/{groupId}/requests/{requestId}/decide': {
    post: { body: { approve: boolean }; answer: JoinRequest };
  };
  '/v1/communities/{communityId}/access-requests': { get: { answer: JoinRequest[] } };
}
