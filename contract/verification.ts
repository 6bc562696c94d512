/** A profile that a creator calls their own, and the code that proves it. */
export interface SocialProof {
  platform: 'instagram' | 'youtube';
  handle: string;
  url: string;
}

/** "pass", "fail" or "failed"; anything else is still open. */
export interface CheckResult {
  status: string;
  /** Of the social check: "instagram:@handle". */
  detail?: string;
}

export interface CreatorVerification {
  /** "verified", "pending" or "rejected"; none before anything was sent. */
  status?: string;
  submission?: {
    /** "needs_resubmission" asks for everything once more. */
    status: string;
    checks?: Record<string, CheckResult>;
  };
  canSell: boolean;
  /** To be put on the social profile. */
  socialProofCode: string;
  panLast4?: string;
  legalName: string;
}

export interface VerificationSubmission {
  legalName: string;
  pan: string;
  dateOfBirth: string;
  selfieAssetId: string;
  bank: { accountNumber: string; ifsc: string; accountHolder: string };
  socialProof: SocialProof & { code: string };
  sebiRegistrationNo?: string;
}

export interface VerificationEndpoints {
  '/v1/me/verification': {
    get: { answer: CreatorVerification };
    post: { body: VerificationSubmission; answer: CreatorVerification };
  };
  /** The selfie that I have taken on another device under this code. */
  '/v1/me/verification/handoff/{code}': { get: { answer: { assetId: string | null } } };
}
