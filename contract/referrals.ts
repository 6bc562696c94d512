/** A member's own link into a community. */
export interface MyReferral {
  link: { code: string };
}

export interface ReferralEndpoints {
  '/v1/communities/{communityId}/referrals/me': { get: { answer: MyReferral } };
}
