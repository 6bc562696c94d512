export interface AutoReplyRule {
  kind: 'keyword' | 'first_message' | 'after_hours';
  /** The words that a "keyword" rule answers; the other kinds have none. */
  triggers: string[];
  reply: string;
  enabled: boolean;
}

type Rules = { rules: AutoReplyRule[] };

export interface AutoReplyEndpoints {
  '/v1/communities/{communityId}/inbox/auto-replies': {
    get: { answer: Rules };
    put: { body: Rules; answer: Rules };
  };
}
