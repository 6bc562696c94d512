/** Something to finish before an account can go. */
export interface DeletionBlocker {
  /**
   * "work": one's own order; "owed", "order", "report", "call", "event", "batch", "program" and "review": what members have
   * paid for and still wait for; "time": plans and gifts that are paid for a long time ahead, and classes that ended early;
   * "earned": money that has no payout account.
   */
  kind:
    | 'plan'
    | 'work'
    | 'dispute'
    | 'owed'
    | 'order'
    | 'report'
    | 'call'
    | 'event'
    | 'batch'
    | 'program'
    | 'review'
    | 'time'
    | 'earned';
  title: string;
  detail: string | null;
  paise: number | null;
  communityId: string | null;
  /** "pro" for the creator's own plan. */
  targetId: string;
}

export interface DeletionBlockers {
  /** All that stood in the way since the person first looked, and how much of it is finished. */
  total: number;
  done: number;
  /** Signing in within these days takes a deletion back. */
  graceDays: number;
  blockers: DeletionBlocker[];
}

export interface LeavingEndpoints {
  '/v1/me/deletion-blockers': { get: { answer: DeletionBlockers } };
  /** All that is kept of the person, by area. */
  '/v1/me/export': { get: { answer: Record<string, unknown> } };
}
