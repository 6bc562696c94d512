export type DraftTone = 'like_me' | 'warmer' | 'shorter';
export type DraftLanguage = 'same' | 'en' | 'hi' | 'hinglish';
export type AutoSentTopic = 'price' | 'access' | 'refund';

export interface DraftAsk {
  tone?: DraftTone;
  language?: DraftLanguage;
  /** Without it, a draft that was written for the same message comes again and costs nothing. */
  fresh?: boolean;
}

export interface AiReplyDraft {
  model: string;
  text: string;
  /** What the member asks, in short. */
  question: string | null;
  /** Lines that the community's rules put under the reply. */
  added: string[];
}

export interface ReplyDraftEndpoints {
  '/v1/communities/{communityId}/inbox/threads/{threadId}/draft': {
    post: { body: DraftAsk; answer: AiReplyDraft };
  };
  /** `quick`: lines of the announcements that fit the member's message; `saved`: earlier replies, the most used first. */
  '/v1/communities/{communityId}/inbox/threads/{threadId}/suggestions': {
    get: { answer: { quick: string[]; saved: string[] } };
  };
  '/v1/communities/{communityId}/inbox/auto-send': {
    get: { answer: { on: boolean } };
    put: { body: { on: boolean }; answer: { on: boolean } };
  };
}
