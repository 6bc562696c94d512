/** Something to finish before an account can go. */
export interface DeletionBlocker {
  kind: 'plan' | 'work' | 'dispute' | 'payout' | 'community';
  title: string;
  detail: string | null;
  paise: number | null;
  communityId: string | null;
  targetId: string;
}

export interface LeavingEndpoints {
  '/v1/me/deletion-blockers': { get: { answer: { blockers: DeletionBlocker[] } } };
  /** All that is kept of the person, by area. */
  '/v1/me/export': { get: { answer: Record<string, unknown> } };
}
