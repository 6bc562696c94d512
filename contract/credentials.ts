export type CredentialType = 'sebi_ra' | 'sebi_ria' | 'dietitian' | 'dermatologist' | 'therapist' | 'fssai';

/** A creator's proof of professional standing, as its holder sees it. */
export interface Credential {
  id: string;
  type: CredentialType;
  number: string;
  holderName: string;
  givenBy: string | null;
  issuedYear: number | null;
  /** Its last day. */
  validUntil: string | null;
  status: 'pending' | 'verified' | 'rejected' | 'expired';
}

export interface NewCredential extends Pick<Credential, 'type' | 'number' | 'holderName'> {
  /** The document, uploaded for this. */
  uploadId: string;
  validUntil?: string;
  givenBy?: string;
  issuedYear?: number;
}

export interface CredentialEndpoints {
  '/v1/me/credentials': {
    get: { answer: { credentials: Credential[] } };
    post: { body: NewCredential; answer: Credential };
  };
  /** Until it is checked. */
  '/v1/me/credentials/{credentialId}': { delete: { answer: { ok: true } } };
  /** What the platform has checked of the community's creator. */
  '/v1/communities/{communityId}/credentials': { get: { answer: { badges: { type: CredentialType }[] } } };
}
