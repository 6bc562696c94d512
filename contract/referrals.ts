/** A member's own link into a community. */
export interface MyReferral {
  link: { code: string };
}

/** What members get for bringing others into a community, or into one of its groups. */
export interface ReferralProgram {
  id: string;
  /** Null for the whole community. */
  groupId: string | null;
  groupName: string | null;
  enabled: boolean;
  joinRewardCredits: number;
  purchaseRewardCredits: number;
  /** For the new member. */
  refereeCredits: number;
  /** So long the new member has to stay; 90 at most. */
  qualifyAfterDays: number;
  /** The most rewarded referrals of one member; null for any number. */
  capPerReferrer: number | null;
  endsAt: string | null;
  stats: { creditsGranted: number; pending: number; qualified: number; referrals: number };
}

export type ReferralTerms = Omit<ReferralProgram, 'id' | 'groupName' | 'stats'>;

/** What members are told of the programme for the whole community. */
export type ReferralReward = Pick<
  ReferralTerms,
  'joinRewardCredits' | 'refereeCredits' | 'qualifyAfterDays' | 'capPerReferrer' | 'endsAt'
>;

export interface ReferralEndpoints {
  '/v1/communities/{communityId}/referrals/me': { get: { answer: MyReferral } };
  '/v1/communities/{communityId}/referrals': { get: { answer: { programs: ReferralProgram[] } } };
  /** Makes the programme of a group that has none. */
  '/v1/communities/{communityId}/referrals/program': {
    put: { body: ReferralTerms; answer: ReferralProgram };
  };
}
