export interface AiPrefs {
  /** False hides the offer to translate posts. */
  translate?: boolean;
  /** False hides summaries of what a group said. */
  catchUp?: boolean;
}

export interface MyAi {
  flags?: { enabled: boolean; paused: boolean; features: Record<string, boolean> };
  prefs: AiPrefs;
}

/** The AI credits of a community. */
export interface CommunityAi {
  used: number;
  /** For one month; none without a plan that has AI. */
  allowance: number;
  /** When they come back. */
  resetsAt: string;
}

export interface AiDescribeRequest {
  kind: string;
  name: string;
  /** What the writer knows, line by line. */
  facts: string;
  style: 'details' | 'short' | 'simple' | 'festive' | 'hindi';
}

export type PolishMode = 'tidy' | 'shorter' | 'friendlier' | 'hindi';

export interface SignDraft {
  /** "aries" to "pisces". */
  sign: string;
  text: string;
}

interface Written {
  text: string;
}

export interface AiEndpoints {
  '/v1/me/ai': { get: { answer: MyAi } };
  '/v1/me/ai/prefs': { put: { body: AiPrefs; answer: MyAi } };
  '/v1/communities/{communityId}/ai': { get: { answer: CommunityAi } };
  '/v1/communities/{communityId}/ai/describe': { post: { body: AiDescribeRequest; answer: Written } };
  '/v1/communities/{communityId}/ai/polish': {
    post: { body: { text: string; mode: PolishMode }; answer: Written };
  };
  '/v1/communities/{communityId}/ai/horoscope': {
    post: { body: { notes: string }; answer: { signs: SignDraft[] } };
  };
  '/v1/communities/{communityId}/messages/{messageId}/translate': {
    post: { body: { to: 'en' | 'hi' }; answer: Written };
  };
  '/v1/communities/{communityId}/groups/{groupId}/catch-up': {
    post: { answer: { count: number; summary: string } };
  };
}
