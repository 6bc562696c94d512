/** What happened in a community in one week. */
export interface WeekNumbers {
  weekStart: string;
  /** The first moment after the week. */
  weekEnd: string;
  /** Orders and sales are all that members paid, also with credits. */
  stats: { posts: number; comments: number; joins: number; orders: number; salesPaise: number };
}

export interface WeekSummary extends WeekNumbers {
  id: string;
  summary: {
    headline: string;
    /** A phrase whose first clause names the mood. */
    mood: string;
    tryPosting: string;
    mostAsked: { question: string; count: number }[];
  };
}

/** Sales are in them: they are the creator's alone. */
export interface SummaryEndpoints {
  /** The newest first. */
  '/v1/communities/{communityId}/summaries': { get: { answer: WeekSummary[] } };
  /** The last whole week, as far as it can be told without AI. */
  '/v1/communities/{communityId}/summaries/numbers': { get: { answer: WeekNumbers } };
  /** Writes the last whole week before `weekStart`, or gives back what stands already. */
  '/v1/communities/{communityId}/summaries/generate': {
    post: { body: { weekStart: string }; answer: WeekSummary };
  };
}
