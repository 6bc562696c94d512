/** A notice that a community must show because of what it is about. */
export interface ComplianceNotice {
  rule: string;
  audience: 'members' | 'creator';
  placements: ('post' | 'composer')[];
  /** "caution" speaks more strongly. */
  tone: string;
  params: Record<string, string | undefined>;
}

export interface ComplianceEndpoints {
  '/v1/communities/{communityId}/compliance-notices': { get: { answer: { notices: ComplianceNotice[] } } };
  /** What the creator says about the chats in their own words. */
  '/v1/communities/{communityId}/disclaimer': { get: { answer: { text: string | null } } };
}
