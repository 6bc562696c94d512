/** One legal document in one version. */
export interface ConsentDocument {
  key: string;
  version: string;
  title: string;
  titleHi?: string;
  url: string;
  effectiveAt: string;
}

export type ConsentPair = Pick<ConsentDocument, 'key' | 'version'>;

export interface ConsentState {
  /** All there are, in their versions of today. */
  documents?: ConsentDocument[];
  accepted: ConsentPair[];
  /** What the person has still to accept, without what may wait until later. */
  due: ConsentDocument[];
  /** From then on the app waits for the answer; before it, a note is enough. */
  requiredFrom: string | null;
}

export interface ConsentEndpoints {
  '/v1/me/consents': {
    get: { answer: ConsentState };
    post: { body: { documents: ConsentPair[]; source: 'reaccept' | 'create' }; answer: ConsentState };
  };
  '/v1/me/consents/snooze': { post: { body: { documents: ConsentPair[] }; answer: ConsentState } };
}
