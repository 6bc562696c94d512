/** A member lets the creator see their phone number, for one thing only. */
export interface PhoneConsent {
  id: string;
  maskedPhone?: string;
}

export interface ConsentSubject {
  /** A one-to-one call, a place at an event that is held by phone, or a class by phone with all places in it. */
  subjectType: 'booking' | 'ticket' | 'batch';
  subjectId: string;
}

export interface PhoneConsentEndpoints {
  '/v1/communities/{communityId}/consult/phone-consent': {
    post: { body: ConsentSubject; answer: { consent: PhoneConsent } };
  };
  '/v1/communities/{communityId}/consult/phone-consent/mine': {
    get: { query: ConsentSubject; answer: { consent: PhoneConsent | null } };
  };
  /** For who takes the call: the number, while it is shared. */
  '/v1/communities/{communityId}/consult/phone-consent/lookup': {
    get: { query: ConsentSubject; answer: { phone: string | null } };
  };
  '/v1/communities/{communityId}/consult/phone-consent/{consentId}': {
    delete: { answer: { consent: null } };
  };
}
