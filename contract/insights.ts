/** How many people a community has, and how many came lately, with those who have left again. */
export interface MemberInsights {
  totals: { active: number };
  joined: number;
  /** Its size over the period, the oldest first. Whoever has left since counts until then. */
  points: number[];
}

export interface JoinSource {
  source: string;
  joins: number;
  /** How many of them paid since. */
  paid: number;
}

export interface FunnelStep {
  key: 'joined' | 'tookPart' | 'paid';
  count: number;
}

/** What became of those who joined in the period. */
export interface JoinFunnel {
  steps: FunnelStep[];
  bySource: JoinSource[];
}

export interface TopPost {
  id: string;
  preview: string;
  kind: string;
  reactions: number;
}

/** What the creator earned in seven days, without what went back. */
export interface EarnedWeek {
  start: string;
  netPaise: number;
}

interface Period {
  days: number;
}

export interface InsightEndpoints {
  /** The last twelve, the oldest first; for the creator alone. */
  '/v1/communities/{communityId}/insights/weeks': { get: { answer: { weeks: EarnedWeek[] } } };
  '/v1/communities/{communityId}/insights/members': { get: { query: Period; answer: MemberInsights } };
  '/v1/communities/{communityId}/insights/funnel': { get: { query: Period; answer: JoinFunnel } };
  '/v1/communities/{communityId}/insights/top-posts': {
    get: { query: Period; answer: { posts: TopPost[] } };
  };
}
