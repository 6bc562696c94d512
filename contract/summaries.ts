/** What happened in a community in one week. */
export interface WeekSummary {
  id: string;
  weekStart: string;
  /** The first moment after the week. */
  weekEnd: string;
  stats: { posts: number; comments: number; joins: number; orders: number; salesPaise: number };
  summary: {
    headline: string;
    /** A phrase whose first clause names the mood. */
    mood: string;
    tryPosting: string;
    mostAsked: { question: string; count: number }[];
  };
}

export interface SummaryEndpoints {
  /** The newest first. */
  '/v1/communities/{communityId}/summaries': { get: { answer: WeekSummary[] } };
}
